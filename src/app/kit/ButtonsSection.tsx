export default function ButtonsSection() {
  return null;
}
