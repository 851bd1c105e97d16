import {type CodeScannerModule} from './CodeScannerView.types';

export declare const CodeScannerView: CodeScannerModule['CodeScannerView'];
export declare const useCameraPermission: CodeScannerModule['useCameraPermission'];
