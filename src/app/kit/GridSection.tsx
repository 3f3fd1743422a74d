export default function GridSection() {
  return null;
}
