/*
 * Only declares the component for the type checker; nothing here runs.
 */
import {type VideoSurfaceProps} from './VideoSurface.types';

export declare function VideoSurface(props: VideoSurfaceProps): React.ReactNode;
