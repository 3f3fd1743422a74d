export default function HeadersSection() {
  return null;
}
