export default function SearchSection() {
  return null;
}
