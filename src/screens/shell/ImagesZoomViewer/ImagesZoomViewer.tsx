export function ImagesZoomViewer() {
  return null;
}
