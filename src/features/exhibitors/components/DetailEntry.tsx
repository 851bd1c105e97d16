import {NavigationUtil} from '@/core/navigation/NavigationUtil';
import {type ExhibitorDetailEntryRecord} from '@/core/records/companyRecords';
import {Country} from './Country';
import {Deals} from './Deals';
import {Files} from './Files';
import {Gallery} from './Gallery';
import {General} from './General';
import {Industry} from './Industry';
import {Products} from './Products';
import {isContactKind, Social} from './Social';

type DetailEntryProps = {
  entry: ExhibitorDetailEntryRecord;
  /** Whose page it stands on. */
  type: 'exhibitor' | 'sponsor';
  id: number;
};

/** Without any entry their answer can be an empty text. */
const listKinds = new Set(['products', 'deals', 'coupons', 'galleryimages', 'galleryvideos', 'documents']);

/** An answer of a company's profile, drawn by what it holds. */
export function DetailEntry({entry, type, id}: DetailEntryProps) {
  const {typename, label, data, key} = entry;
  const source = {screen: `${type}s`, associatedid: id};

  if (Array.isArray(data)) {
    switch (typename) {
      case 'products':
        return (
          <Products
            label={label}
            // Answers of a profile need not say whose they are, which the product's own page asks for.
            data={data.map(product => ({...product, [`${type}id`]: id}))}
            onViewAll={() => NavigationUtil.navigate('ProductsView', {id, type})}
          />
        );
      case 'deals':
        return <Deals label={label} data={data} type="deals" />;
      case 'coupons':
        return <Deals label={label} data={data} type="coupon" />;
      case 'galleryimages':
      case 'galleryvideos':
        return <Gallery label={label} value={data} {...source} />;
      case 'documents':
        return <Files label={label} value={data} {...source} />;
      default:
        return key === 'file' && type === 'exhibitor' ? <Files label={label} value={data} {...source} /> : null;
    }
  }
  if (listKinds.has(typename)) return null;
  if (typename === 'industry') return <Industry label={label} value={data} />;
  if (typename === 'country') return <Country label={label} value={data} />;
  if (isContactKind(typename)) return <Social id={typename} label={label} value={data} />;
  return <General data={entry} />;
}
