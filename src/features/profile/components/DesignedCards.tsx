/*
 * Lists the cards or badges that useDesignedCards supplies, with pull to refresh and a choice of
 * session. The hook holds the designs, the sources and the chosen place; all cards share the same
 * sources, so another session applies to the whole list.
 */
import {ScrollView, StyleSheet} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';

import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {SKMargin} from '@/core/theme/sizes';
import {BackgroundColor, SKColors} from '@/core/theme/SKColors';
import {AppRefreshControl} from '@/ui/lists/AppRefreshControl';
import {ListEmptyComponent} from '@/ui/lists/ListEmptyComponent';
import {noAnswerOptions} from '@/ui/lists/NoAnswer';
import {PickerField} from '@/ui/pickers/PickerField';
import {useDesignedCards} from '../useDesignedCards';
import {DesignedCard} from './DesignedCard';

const MANY = 1000;

/** The organisers' cards for this user, or with the type "badge" the user's badges. */
export function DesignedCards({type}: {type?: 'badge'}) {
  const {designs: loaded, isLoading, sources, sessions, place, choosePlace, load} = useDesignedCards(type);
  // The original value stays in use as loaded, because an empty list and no list differ: an empty
  // one shows that there are no templates, while undefined after loading shows the notice for a
  // missing answer, with load to try again.
  const designs = loaded ?? [];
  // The session picker needs cards to apply to and more than one session, and is left out for
  // badges.
  const {kSelectSession, kTemplates, kEmptySetAddedPlaceholder} = LanguageText.dynamic;
  return (
    <SafeAreaView edges={['bottom']} style={[CommonStyles.flexOne, BackgroundColor(SKColors.grey50)]}>
      <ScrollView
        showsVerticalScrollIndicator={false}
        refreshControl={<AppRefreshControl onRefresh={load} timeout={designs.length > MANY ? 5000 : 3000} />}
        contentContainerStyle={[styles.content, type === 'badge' && CommonStyles.justifyCenter]}
      >
        {designs.length === 0 && (
          <ListEmptyComponent
            {...(loaded || isLoading
              ? Common.composeNotFoundText(kTemplates, kEmptySetAddedPlaceholder)
              : noAnswerOptions(load))}
            image={images.blankContents.noGallery}
            loading={isLoading}
          />
        )}
        {!type && designs.length > 0 && sessions.length > 1 && (
          <PickerField
            title={kSelectSession}
            entries={sessions.map(({title}) => title)}
            selected={place}
            onChoose={choosePlace}
          />
        )}
        {designs.map(design => (
          <DesignedCard key={design.id} design={design} sources={sources} />
        ))}
      </ScrollView>
    </SafeAreaView>
  );
}

/**
 * With flexGrow the content fills at least the height of the screen, which gives justifyCenter
 * room to centre a badge; longer lists still scroll.
 */
const styles = StyleSheet.create({content: {flexGrow: 1, padding: SKMargin.m12, gap: SKMargin.m16}});
