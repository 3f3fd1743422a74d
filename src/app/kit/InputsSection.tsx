export default function InputsSection() {
  return null;
}
