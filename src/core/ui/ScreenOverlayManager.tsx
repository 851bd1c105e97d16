import {type ComponentType, createElement, type ReactElement, type ReactNode, useEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {uuidv4} from '@/core/common/text';
import {EventNames} from '@/core/events/EventNames';
import {Events} from '@/core/events/Events';
import {LanguageText} from '@/core/language/LanguageText';
import {hasRoute, routeInFront} from '@/core/navigation/navigationRef';
import {ShownContext} from '@/core/navigation/useScreenFocus';
import {CommonStyles} from '@/core/theme/CommonStyles';
import {Redrawn} from '@/core/theme/Redrawn';
import {hideKeyboard, isKeyboardShown} from '@/platform/keyboard';
import {Boundary} from './Boundary';
import {CustomModal, type ModalFrameOptions} from './CustomModal';
import {SKToastMsg} from './SKToastMsg';

export type ModalOptionsRecord = ModalFrameOptions & {
  /** Runs once after the overlay has gone, whatever took it away. */
  onRemoved?: () => void;
};

/** Goes by itself, since nobody could close it. */
function FailedOverlay({id}: {id: string}) {
  useEffect(() => {
    SKToastMsg.showToast({title: LanguageText.dynamic.kSomethingWentWrongMsg, type: 'error'});
    ScreenOverlayManager.hide(id);
  }, [id]);
  return null;
}

/**
 * The one stack of everything that lies over the screens: alerts, pickers, sheets, previews. It can be used anywhere,
 * and `ScreenOverlayContainer` draws it.
 */
export class ScreenOverlayManager {
  static readonly shared = new ScreenOverlayManager();

  readonly arrOverlays: ReactElement[] = [];
  readonly arrPopupIds: string[] = [];
  updateObserver?: () => void;

  private readonly endings = new Map<string, () => void>();
  /** The key of the screen on which a sheet waits since a push or link has opened another one, by the sheet's id. */
  private readonly screens = new Map<string, string>();

  _show(overlay?: ReactElement): void {
    if (!overlay) return;
    this.arrOverlays.push(overlay);
    this.updateObserver?.();
  }

  /** Takes an overlay off at once, the uppermost one when no id is given. */
  static hide(id?: string): void {
    const {shared} = ScreenOverlayManager;
    const place = id === undefined ? shared.arrPopupIds.length - 1 : shared.arrPopupIds.indexOf(id);
    const [removed] = place < 0 ? [] : shared.arrPopupIds.splice(place, 1);
    if (removed !== undefined) shared.arrOverlays.splice(place, 1);
    shared.updateObserver?.();

    if (removed === undefined) return;
    const onRemoved = shared.endings.get(removed);
    shared.endings.delete(removed);
    shared.screens.delete(removed);
    onRemoved?.();
  }

  /**
   * Frees the view of a screen that is about to open, down to an overlay that must be answered. Sheets are there again
   * when the user comes back: somebody may have written in them.
   */
  static uncover(): void {
    const {shared} = ScreenOverlayManager;
    const screen = routeInFront()?.key;
    for (const {key, type, props} of [...shared.arrOverlays].reverse()) {
      const {enableTapToDismiss, enableDragToDismiss} = props as ModalFrameOptions;
      if (enableTapToDismiss === false && enableDragToDismiss === false) return;
      const id = `${key}`;
      if (type !== CustomModal || !screen) ScreenOverlayManager.hide(id);
      else if (!shared.screens.has(id)) shared.screens.set(id, screen);
    }
    if (shared.screens.size) hideKeyboard();
  }

  /** After another screen has come to the front. A sheet that waits for one which has closed goes too. */
  static followScreens(): void {
    const {screens, updateObserver} = ScreenOverlayManager.shared;
    if (!screens.size) return;
    for (const [id, screen] of screens) if (!hasRoute(screen)) ScreenOverlayManager.hide(id);
    updateObserver?.();
  }

  /** Whether one lies over the screen in front. */
  static isOpen(): boolean {
    return ScreenOverlayManager.shared.inFront() !== undefined;
  }

  static getScreens(): ReactNode {
    const {shared} = ScreenOverlayManager;
    const {arrOverlays} = shared;
    if (arrOverlays.length === 0) return null;
    const front = shared.inFront();
    return (
      <View pointerEvents={front ? 'auto' : 'box-none'} style={StyleSheet.absoluteFill}>
        {arrOverlays.map(overlay => (
          <View
            key={overlay.key}
            pointerEvents="box-none"
            // The phone's screen reader would otherwise go on into what this one covers.
            importantForAccessibility={overlay === front ? 'auto' : 'no-hide-descendants'}
            style={[StyleSheet.absoluteFill, shared.isWaiting(overlay) && CommonStyles.invisible]}
          >
            <Boundary name="An overlay" fallback={() => <FailedOverlay id={`${overlay.key}`} />}>
              <ShownContext value={!shared.isWaiting(overlay)}>{overlay}</ShownContext>
            </Boundary>
          </View>
        ))}
      </View>
    );
  }

  static showCustomView(
    element: ReactElement,
    wrapInModal = true,
    {onRemoved, ...frame}: ModalOptionsRecord = {},
    onHide?: (id: string) => void,
    modalId?: string,
  ): string {
    const {shared} = ScreenOverlayManager;
    const id = modalId ?? shared.addId();
    if (onRemoved) shared.endings.set(id, onRemoved);
    // It would cover the sheet. A field of the overlay brings it up again.
    if (wrapInModal && isKeyboardShown()) hideKeyboard();

    const hide = (hiddenId: string) => {
      onHide?.(hiddenId);
      ScreenOverlayManager.hide(hiddenId);
    };
    shared._show(
      wrapInModal ? (
        <CustomModal key={id} {...frame} modalId={id} hide={hide}>
          {element}
        </CustomModal>
      ) : (
        <Redrawn key={id}>{element}</Redrawn>
      ),
    );
    return id;
  }

  /** The component gets the overlay's id as `modalId` and closes itself by it. */
  static showCustomComponent<Props extends object>(
    component: ComponentType<Props>,
    props?: Omit<Props, 'modalId'>,
    wrapInModal = true,
    modalOptions: ModalOptionsRecord = {},
    onHide?: (id: string) => void,
  ): string {
    const id = ScreenOverlayManager.shared.addId();
    const element = createElement(component, {...props, modalId: id} as unknown as Props);
    return ScreenOverlayManager.showCustomView(element, wrapInModal, modalOptions, onHide, id);
  }

  /** Closes a framed overlay with its animation; one without a frame goes with `hide`. */
  static close(id?: string): void {
    Events.trigger(EventNames.CloseCustomModal, id);
  }

  private inFront(): ReactElement | undefined {
    return this.arrOverlays.findLast(overlay => !this.isWaiting(overlay));
  }

  private isWaiting({key}: ReactElement): boolean {
    const screen = this.screens.get(`${key}`);
    return screen !== undefined && screen !== routeInFront()?.key;
  }

  private addId(): string {
    const id = uuidv4();
    this.arrPopupIds.push(id);
    return id;
  }
}
