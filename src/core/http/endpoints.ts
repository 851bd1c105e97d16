import {isHavingContent} from '@/core/common/text';
import {SERVER_URLS} from '@/core/constants/appConstants';
import {type RequestType} from './requestTypes';

export interface EndpointOptions {
  /** Use the base address for uploads. */
  apiD?: boolean;
  /** A base address in place of the back end's. */
  url?: string;
}

/** Each member of `path` adds its name and, when it has content, its value: {exhibitors: 7} gives "exhibitors/7". */
export function getEndpointWithPath(type: RequestType, path: object, options: EndpointOptions = {}): string {
  const base = options.apiD ? SERVER_URLS.apiD : (options.url ?? SERVER_URLS.api);
  const members = Object.entries(path).map(([name, value]) =>
    isHavingContent(value) ? `${name}/${value}/` : `${name}/`,
  );
  return `${base}${type}${members.join('')}`.replace(/\/$/, '');
}

/** Leaves out parameters without a value. */
export function getEndpointWithParams(url: string, params: object): string {
  const query = Object.entries(params)
    .filter(([, value]) => value !== null && value !== undefined)
    .map(([name, value]) => `${name}=${encodeURIComponent(String(value))}&`)
    .join('');
  return query ? `${url}?${query}` : url;
}
