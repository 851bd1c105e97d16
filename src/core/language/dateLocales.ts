import ar from 'dayjs/locale/ar';
import de from 'dayjs/locale/de';
import es from 'dayjs/locale/es';
import fr from 'dayjs/locale/fr';
import it from 'dayjs/locale/it';
import pt from 'dayjs/locale/pt';

/** Month names and date forms beside the English ones. As functions they load when a language is first used. */
export const dateLocales: Partial<Record<string, () => ILocale>> = {
  // The library's own counts the hour from noon as morning.
  ar: () => ({...ar, meridiem: (hour: number) => (hour < 12 ? 'ص' : 'م')}),
  de: () => de,
  es: () => es,
  fr: () => fr,
  it: () => it,
  pt: () => pt,
};
