/*
 * Checks that building a link and taking it apart are inverse, and that foreign values pass
 * through.
 */
import { convertImageNameToLinkImage, convertLinkImageToImageName } from './imageLinks';

test('converts an image name to its URL and back, in every size', () => {
  expect(convertImageNameToLinkImage('sofa.jpg')).toBe('http://backend.test/pictures/ex-lg/sofa.jpg');
  const folders = ['ex-sm', 'sm', 'md', 'lg', 'ex-lg'] as const;
  // Goes through all five folders, since the reverse conversion has to recognise the folder
  // without being told which it is.
  expect(folders.map(folder => convertLinkImageToImageName(convertImageNameToLinkImage('sofa.jpg', folder)))).toEqual(
    folders.map(() => 'sofa.jpg'),
  );
});

// The first link has a known folder name but another base URL, so the folder alone must not count
// as a match.
test.each(['http://elsewhere.test/md/sofa.jpg', 'sofa.jpg', '', undefined])(
  '%s is not an image store URL and is returned unchanged',
  link => {
    expect(convertLinkImageToImageName(link)).toBe(link);
  },
);
