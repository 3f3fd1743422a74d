export default function StatesSection() {
  return null;
}
