import {parseJson} from '@/core/common/parseJson';
import {devLog} from '@/core/devLog';
import {NetworkAPI} from '@/core/http/NetworkAPI';
import {plainGet} from '@/core/http/plainGet';
import {Hud} from '@/core/ui/Hud';
import {addPassToGoogleWallet, canAddPasses} from '@/platform/wallet';
import {showNoAnswer} from '@/state/operations/showError';

type PassReply = {response?: unknown};

/** Puts a ticket into the user's wallet. Where there is none, nothing happens. */
export async function addToWallet(ticketid: number): Promise<void> {
  try {
    if (!(await canAddPasses())) return;
    Hud.showHud();
    const reply = await plainGet<PassReply | string>(NetworkAPI.generatePKPassFilePath(ticketid).uri).finally(() =>
      Hud.hideHud(),
    );
    // Some answers are a text that holds the answer.
    const pass = typeof reply === 'string' ? parseJson<PassReply>(reply) : reply;
    if (pass?.response) await addPassToGoogleWallet(pass.response);
    else showNoAnswer();
  } catch {
    // The cause could name the address, in which the session stands.
    devLog('A ticket did not get into the wallet');
    showNoAnswer();
  }
}
