import {useRoute} from '@react-navigation/native';

import {LanguageText} from '@/core/language/LanguageText';
import {type ScreenRoute} from '@/core/navigation/routes';
import {EntryEditor} from './components/EntryEditor';
import {useEntryEditor} from './useEntryEditor';

/** Writes a deal or a coupon of a company's profile, or changes one. It stays open for the next one. */
export function AddCoupons() {
  const {params} = useRoute<ScreenRoute<'AddCoupons'>>();
  const {answer, store, ...editor} = useEntryEditor(params);
  const {KAddDeals, KAddCoupons, kAdd, kUpdate} = LanguageText.dynamic;
  return (
    <EntryEditor
      {...editor}
      title={params.type === 'deals' ? KAddDeals : KAddCoupons}
      action={params.updateId === undefined ? kAdd : kUpdate}
      onAnswer={answer}
      onSave={() => void store()}
    />
  );
}
