/*
 * Lists the entries held in a form field's value and answers a deletion with a whole new array,
 * leaving the old one as it is. The field's id decides the path: deals and coupons are shown by
 * Deals and added on AddCoupons, anything else goes to Products and AddProduct. Adding gives no
 * answer here; it only navigates, carrying the field along.
 */
import {type DealRecord, type FormEntryRecord, type ProductEntryRecord} from '@/core/records/formRecords';
import {Deals} from '@/features/exhibitors/components/Deals';
import {Products} from '@/features/exhibitors/components/Products';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';
import {type FormInputProps} from '../profileKinds';
import {AddButton} from './AddButton';

/** The products, deals or coupons of a profile; each is written on a screen of its own. */
export function EntriesField({item, type, onAnswer}: FormInputProps) {
  const {navigate} = useRootNavigation();
  const entries = (Array.isArray(item.value) ? item.value : []) as FormEntryRecord[];
  const isFixed = Boolean(item.isreadonly);
  const editing = {
    actionsAllow: !isFixed,
    item,
    profile: type,
    // The index counts places in the full array, untitled entries included.
    onDelete: (index: number) => onAnswer(entries.filter((_entry, place) => place !== index)),
  };
  const titles = {deals: 'dealtitle', coupons: 'coupontitle'};
  // Undefined for an id other than deals or coupons, which turns the count, the add screen and the
  // list over to products.
  const title = titles[item.id as keyof typeof titles];
  // Deals without a title are not shown either.
  const count = title ? entries.filter(entry => entry[title] !== '').length : entries.length;
  const add = () =>
    title
      ? navigate('AddCoupons', {item, profileType: type, type: item.id ?? ''})
      : navigate('AddProduct', {item, profileType: type});
  return (
    <>
      {title ? (
        <Deals {...editing} type={item.id === 'deals' ? 'deals' : 'coupon'} data={entries as DealRecord[]} />
      ) : (
        <Products {...editing} showAll data={entries as ProductEntryRecord[]} />
      )}
      {!isFixed && count < Number(item.maxentries) && <AddButton label={item.label} onPress={add} />}
    </>
  );
}
