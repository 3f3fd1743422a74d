export default function SheetsSection() {
  return null;
}
