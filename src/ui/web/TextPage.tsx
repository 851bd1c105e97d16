import {View} from 'react-native';

import {withHead} from '@/platform/htmlHead';
import {WebPage} from '@/platform/WebPage';
import {type WebPageProps} from '@/platform/WebPage.types';
import {usePageLook} from './usePageLook';

type TextPageProps = WebPageProps & {
  /** A text begins at the very edge, unless it needs paper of its own. */
  isFlush?: boolean;
};

/** Texts that bring colours of their own were written for white paper. */
const HAS_COLOURS = /color|<style|<link/i;

/** Texts run in the direction of their letters. Whole pages stay as they are. */
const inOwnDirection = (html: string) =>
  /<(!doctype|html|head|body)\b/i.test(html) ? html : `<body dir="auto">${html}`;

/** A web page, or a text in HTML that looks like the app around it. */
export function TextPage({source, isFlush = false, style, ...page}: TextPageProps) {
  const html = 'html' in source ? source.html : undefined;
  const hasColours = html !== undefined && HAS_COLOURS.test(html);
  const look = usePageLook(hasColours, isFlush && !hasColours);
  if (html === undefined) return <WebPage {...page} source={source} style={style} />;
  if (look === undefined) return <View style={style} />;
  return (
    <WebPage
      {...page}
      source={{...source, html: withHead(inOwnDirection(html), look)}}
      style={[!hasColours && transparent, style]}
    />
  );
}

const transparent = {backgroundColor: 'transparent'};
