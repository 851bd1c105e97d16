import {useEffect, useRef, useState} from 'react';

import {isAtKiosk} from '@/core/navigation/isAtKiosk';
import {navigationRef} from '@/core/navigation/navigationRef';
import {type Screens} from '@/core/navigation/routes';
import {useScreenFocus} from '@/core/navigation/useScreenFocus';
import {ScreenOverlayManager} from '@/core/ui/ScreenOverlayManager';
import {SurveyForm} from '@/features/engagement/components/SurveyForm';
import {selIsMandatory, selMandatorySurvey} from '@/state/appOther/appOtherSelectors';
import {selIsLoggedIn} from '@/state/appUser/appUserSelectors';
import {useAppSelector} from '@/state/hooks';

/** The user has opened this very survey from the list and may have answered half of it. */
function isOnScreen(formid: number): boolean {
  const params = navigationRef.getCurrentRoute()?.params as Partial<Screens['SurveyDetails']> | undefined;
  return params?.survey?.formid === formid;
}

/** Lays the survey that the user must take over the app, for as long as the event asks for it. */
export function useMandatorySurvey(): void {
  const isFocused = useScreenFocus();
  // A guest could not send it, and nothing covers the splash.
  const survey = useAppSelector(state =>
    selIsLoggedIn(state) && !state.appTemp.showSplash ? selMandatorySurvey(state) : undefined,
  );
  const [open, setOpen] = useState<{id: number; modalId: string}>();
  /** Until the event's content knows of the answers, it may still ask for them. */
  const answered = useRef(0);

  useEffect(() => {
    if (!survey || open || survey.formid === answered.current) return;
    const id = survey.formid;
    if (!isFocused && (isOnScreen(id) || isAtKiosk())) return;
    const onSubmit = () => {
      answered.current = id;
      ScreenOverlayManager.close(modalId);
    };
    const modalId = ScreenOverlayManager.showCustomComponent(
      SurveyForm,
      {survey, type: 'survey', asModal: true, onSubmit},
      true,
      {
        enableTapToDismiss: false,
        enableDragToDismiss: false,
        // The survey itself answers the back key.
        backHandler: false,
        label: survey.formname,
        onRemoved: () => setOpen(undefined),
      },
    );
    setOpen({id, modalId});
  }, [isFocused, open, survey]);

  // The organisers can end it, and the user can answer it on another device. Nobody is kept in front of it then.
  const isOver = useAppSelector(state => !!open && !selIsMandatory(state, {id: open.id}));
  const modalId = open?.modalId;
  useEffect(() => {
    if (isOver) ScreenOverlayManager.close(modalId);
  }, [isOver, modalId]);
}
