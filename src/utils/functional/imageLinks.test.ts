import { convertImageNameToLinkImage, convertLinkImageToImageName } from './imageLinks';

test('a stored picture has a link in every size, and every such link gives its name back', () => {
  expect(convertImageNameToLinkImage('sofa.jpg')).toBe('http://backend.test/pictures/ex-lg/sofa.jpg');
  const folders = ['ex-sm', 'sm', 'md', 'lg', 'ex-lg'] as const;
  expect(folders.map(folder => convertLinkImageToImageName(convertImageNameToLinkImage('sofa.jpg', folder)))).toEqual(
    folders.map(() => 'sofa.jpg'),
  );
});

test.each(['http://elsewhere.test/md/sofa.jpg', 'sofa.jpg', '', undefined])('%s is no link of the store', link => {
  expect(convertLinkImageToImageName(link)).toBe(link);
});
