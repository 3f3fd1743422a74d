/** Keeps what a user wrote from being read as markdown, such as a link. */
export const escapeMarkdown = (text = ''): string => text.replace(/[\\*_#[\]()]/g, '\\$&');
