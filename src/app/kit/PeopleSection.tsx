export default function PeopleSection() {
  return null;
}
