/*
 * Makes the browser open or download an address by clicking a link element that is never attached
 * to the document. Both exported functions go through `followLink` and differ only in the
 * attribute they set before the click.
 */
import {localSource} from './files';
import {fileExtension, plainPath} from './localPath';

function followLink(address: string, change: (link: HTMLAnchorElement) => void) {
  const link = document.createElement('a');
  link.href = address;
  link.rel = 'noopener';
  change(link);
  link.click();
}

export function openInNewTab(address: string): void {
  followLink(address, link => {
    link.target = '_blank';
  });
}

/** Hands a file to the browser's downloads and gives the name it gets there. */
export function saveFile(path: string, name?: string): string {
  const ownName = plainPath(path).split('/').pop() ?? '';
  const extension = fileExtension(path);
  // With a path ending in `png`, the name "Cat" becomes "Cat.png" and "Cat.png" stays as it is.
  const fileName = !name ? ownName : fileExtension(name) === extension ? name : `${name}.${extension}`;
  followLink(localSource(path), link => {
    link.download = fileName;
  });
  return fileName;
}
