import {withHead} from '@/platform/htmlHead';
import {WebPage} from '@/platform/WebPage';
import {type WebPageProps} from '@/platform/WebPage.types';
import {usePageLook} from './usePageLook';

/** A web page, or a text in HTML that looks like the app around it. */
export function TextPage({source, ...page}: WebPageProps) {
  const isText = 'html' in source;
  const look = usePageLook(isText ? source.html : '', page.isTransparent);
  if (!isText) return <WebPage {...page} source={source} />;
  return look === undefined ? null : <WebPage {...page} source={{...source, html: withHead(source.html, look)}} />;
}
