import {type DateDialogProps} from './DateDialog.types';

export declare function DateDialog(props: DateDialogProps): React.ReactNode;
