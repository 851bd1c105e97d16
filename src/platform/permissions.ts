import {type PermissionsModule} from './permissions.types';

export declare const checkPermission: PermissionsModule['checkPermission'];
export declare const requestPermission: PermissionsModule['requestPermission'];
