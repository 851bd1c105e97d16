import {exportScan} from '@/features/profile/exportScan';
import {showExportOptions} from './showExportOptions';

/** Hands the booth's leads to another app, or has them sent by e-mail. */
export const exportMyLeads = () => showExportOptions(byEmail => exportScan(byEmail, 'myLeadsScan.csv'));
