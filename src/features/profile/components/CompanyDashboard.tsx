/*
 * Shows a company's header, a link to its public details and its booth figures, for an exhibitor
 * as well as a sponsor. The type picks the figures, the kind of header and the target of the link.
 * A company that is missing or inactive gets a notice instead of all this.
 */
import {View} from 'react-native';

import {LanguageText} from '@/core/language/LanguageText';
import {type RowOf} from '@/core/storage/schema';
import {type ExhibitorModel} from '@/core/storage/schemas/ExhibitorModel';
import {type SponsorModel} from '@/core/storage/schemas/SponsorModel';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKFontSize} from '@/core/theme/sizes';
import {BackgroundColor} from '@/core/theme/SKColors';
import {SKIconType} from '@/core/theme/SKIconType';
import {SKButton} from '@/core/ui/SKButton';
import {ExhibitorHeader} from '@/features/exhibitors/components/ExhibitorHeader';
import {Stats} from '@/features/exhibitors/components/Stats';
import {useBoothStats} from '@/features/exhibitors/useBoothStats';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {useRootNavigation} from '@/ui/navigation/useRootNavigation';

/**
 * Ties each type to its own kind of row, so that an exhibitor cannot be passed with a sponsor's
 * details.
 */
type CompanyDashboardProps = {id: number} & (
  {type: 'exhibitor'; details?: RowOf<typeof ExhibitorModel>} | {type: 'sponsor'; details?: RowOf<typeof SponsorModel>}
);

/** A company's card with its figures, for those who stand for it. */
export function CompanyDashboard({id, ...company}: CompanyDashboardProps) {
  const {navigate} = useRootNavigation();
  // The rest object company is kept next to the parts taken from it: checking company.type below
  // tells TypeScript which kind of row company.details is, and each header gets the matching one.
  const {type, details} = company;
  // Called before the early return, because React needs the same hooks in the same order at each
  // render. The figures may be absent; then the card stands without them.
  const {value: stats} = useBoothStats(type, id);
  const {kProfileInactive, kContactAdmin, kViewProfile} = LanguageText.dynamic;

  // Absent details count as inactive too, so the notice also appears while the caller has no row
  // to pass. Past this point details is known to exist.
  if (!details?.isactive) {
    return (
      <ListEmptyComponent
        title={kProfileInactive}
        subtitle={kContactAdmin}
        image={images.blankContents.noAccess}
        style={{marginTop: '35%'}}
      />
    );
  }
  return (
    <View style={CommonStyles.paddingAverage}>
      <View
        style={[CommonStyles.paddingAverage, CommonStyles.borderRadiusStandard, CommonStyles.shadow, BackgroundColor()]}
      >
        {company.type === 'exhibitor' && company.details && (
          <ExhibitorHeader type="exhibitor" details={company.details} hideInteraction />
        )}
        {company.type === 'sponsor' && company.details && (
          <ExhibitorHeader type="sponsor" details={company.details} hideInteraction />
        )}
        <SKButton
          text={kViewProfile}
          icon={SKIconType.chevronRight}
          iconPosition="suffix"
          fontSize={SKFontSize.size12}
          onPress={() => navigate(type === 'exhibitor' ? 'ExhibitorDetails' : 'SponsorDetails', {id})}
          style={!details.bannerimage && CommonStyles.marginTop8}
        />
      </View>
      {stats && <Stats stats={stats} id={id} type={type} />}
    </View>
  );
}
