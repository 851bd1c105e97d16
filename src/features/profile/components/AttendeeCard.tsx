/*
 * Fills one of the built-in attendee templates with data of the user and the event. The template
 * gives the places and looks, side gives the size to draw for, and PromotionCard is handed the
 * background pictures and the name for the card. The flags in shown decide which personal parts
 * appear; the event's own parts do not depend on them. User and event may still be missing, so
 * their fields are read with optional access.
 */
import {Common} from '@/core/common/Common';
import {LanguageText} from '@/core/language/LanguageText';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {images} from '@/core/theme/images';
import {ImageSize} from '@/core/theme/sizes';
import {BorderColor, SKColors} from '@/core/theme/SKColors';
import {AppImage} from '@/core/ui/AppImage';
import {selEventSettings} from '@/state/appEvent/appEventSelectors';
import {selUserInfo} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';
import {fullNameOf} from '@/ui/people/fullNameOf';
import {ProfileImage} from '@/ui/people/ProfileImage';
import {ProfileJobtitle} from '@/ui/people/ProfileJobtitle';
import {attendeeCardTemplates} from '../promotionCards';
import {PromotionCard} from './PromotionCard';
import {PromotionText, promotionTextLook} from './PromotionText';

/** What the user wants to tell. */
export type AttendeeCardParts = {name: boolean; designation: boolean; company: boolean; picture: boolean};

/**
 * The place counts from 0 and must name an existing template, as its fields are taken apart
 * without a check.
 */
type AttendeeCardProps = {
  /** Place of the template among all. */
  place: number;
  side: number;
  shown: AttendeeCardParts;
};

/** One of the app's own cards on which the user announces to take part. */
export function AttendeeCard({place, side, shown}: AttendeeCardProps) {
  const user = useAppSelector(selUserInfo);
  const event = useAppSelector(state => state.appEvent.eventInfo);
  const previews = useAppSelector(state => selEventSettings(state)?.profileshare?.attendee);
  const template = attendeeCardTemplates[place];
  // The settings count their previews from 1, while place counts from 0: the template at place 0
  // uses preview1.
  const preview = previews?.[`preview${place + 1}`];

  const {pic, logo, bigImage} = template;
  // Border colour shared by the picture and the logo. The logo loses its border when the event
  // supplies a preview that is more than blanks.
  const theme = BorderColor(SKColors.theme);
  // Template units, which ImageSize scales. The radius is half of it, 52 for 104 or 45 for 90, so
  // the picture stays round in both sizes.
  const picture = bigImage ? 104 : 90;
  // The Set drops a second date identical to the first, so such an event shows one date and no
  // dash. Missing dates are filtered out afterwards; if none is left, the joined text is empty.
  const dates = [...new Set([event?.eventstartdate, event?.eventenddate])].filter(Boolean);
  const text = {template, side};
  // Job title and company are drawn by one component, so both take the look of the template's
  // company element. Switching one of them off passes undefined for it and leaves the other in
  // place.
  const job = promotionTextLook({template, element: 'company', side});

  return (
    <PromotionCard
      template={template}
      pictures={images.promotions.attendee}
      preview={preview}
      side={side}
      name="promote_attendee"
    >
      {shown.picture && (
        <ProfileImage
          appuserid={user?.appuserid}
          size={ImageSize(picture)}
          radius={ImageSize(picture / 2)}
          force
          hideFrame
          disabled
          style={[CommonStyles.absolute, CommonStyles.hideOverflow, theme, pic]}
        />
      )}
      <PromotionText {...text} element="attending" text={LanguageText.dynamic.kIamAttending} fontType="bold" />
      {event?.imgpaths.icon && (
        <AppImage
          source={{uri: event.imgpaths.icon}}
          showPlaceholder={false}
          noRetry
          style={[CommonStyles.absolute, theme, logo, Boolean(preview?.trim()) && {borderWidth: 0}]}
        />
      )}
      <PromotionText {...text} element="title" text={event?.eventname} fitLines={2} />
      <PromotionText
        {...text}
        element="date"
        text={dates.map(date => Common.toLocalDateTime(date, 'll', 0, null, true)).join(' - ')}
      />
      <PromotionText {...text} element="location" text={event?.country} />
      {shown.name && <PromotionText {...text} element="name" text={fullNameOf(user ?? {})} fitLines={1} />}
      <ProfileJobtitle
        jobtitle={shown.designation ? user?.jobtitle : undefined}
        institution={shown.company ? user?.institution : undefined}
        useNewLine
        allowFontScaling={false}
        numberOfLines={3}
        fontSize={job.fontSize}
        color={job.color}
        style={job.style}
      />
    </PromotionCard>
  );
}
