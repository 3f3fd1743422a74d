export default function LayoutSection() {
  return null;
}
