export default function ContentSection() {
  return null;
}
