import {type MediaListener} from './showImagePicker';

export type MediaPickerRequest = {onSelect: MediaListener; excludeDocument?: boolean};

export function showMediaPicker(_request: MediaPickerRequest): void {}
