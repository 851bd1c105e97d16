import {type WebPageProps} from './WebPage.types';

export declare function WebPage(props: WebPageProps): React.ReactNode;
