/*
 * Chooses a page's language from the request and translates its fixed texts. The English text is
 * itself the key, so changing its wording on a page without changing it here makes that text
 * appear in English for everyone. `languageOf` gives the language that `say` then takes with each
 * text.
 */
import {type Context} from 'hono';

/** The texts of the pages in the languages of the demo event, after the English ones by which they are found. */
const words: Record<string, [fr: string, ar: string]> = {
  'The venue': ['Le lieu', 'المكان'],
  'The forum fills the old dock: two halls, the boat shed and the whole quay.': [
    'Le forum occupe l’ancien bassin : deux halls, le hangar à bateaux et tout le quai.',
    'يشغل الملتقى الحوض القديم: قاعتان وحظيرة القوارب والرصيف كله.',
  ],
  'Call the front desk': ['Appeler l’accueil', 'الاتصال بالاستقبال'],
  'Write to the front desk': ['Écrire à l’accueil', 'مراسلة الاستقبال'],
  'Terms of the event': ['Conditions de l’événement', 'شروط الفعالية'],
  'Save the venue guide': ['Enregistrer le guide du lieu', 'حفظ دليل المكان'],
  Questions: ['Questions', 'الأسئلة'],
  Polls: ['Sondages', 'استطلاعات الرأي'],
  Terms: ['Conditions', 'الشروط'],
  Privacy: ['Confidentialité', 'الخصوصية'],
  'Your profile is shown to other attendees only when you switch networking on.': [
    'Votre profil n’est visible des autres participants que si vous activez le réseautage.',
    'لا يظهر ملفك الشخصي للمشاركين الآخرين إلا عند تفعيل التواصل.',
  ],
  'You choose on your profile which answers, numbers and links others see.': [
    'Vous choisissez dans votre profil les réponses, numéros et liens que les autres voient.',
    'تختار في ملفك الإجابات والأرقام والروابط التي يراها الآخرون.',
  ],
  'Ask the support desk, or delete your account in the settings, and your data goes.': [
    'Demandez à l’assistance, ou supprimez votre compte dans les réglages : vos données disparaissent.',
    'اطلب من الدعم أو احذف حسابك من الإعدادات فتُمحى بياناتك.',
  ],
  'Booth statistics': ['Statistiques du stand', 'إحصاءات الجناح'],
  'The figures of a booth are for its staff.': [
    'Les chiffres d’un stand sont réservés à son équipe.',
    'أرقام الجناح متاحة لفريقه فقط.',
  ],
};

export type Language = 'en' | 'fr' | 'ar';

/** The language of the phone on which a page shows. */
export function languageOf(c: Context): Language {
  // Just the first two characters count: `fr-CH,en;q=0.8` gives `fr`, while `en-GB,fr;q=0.8` stays
  // English even though French is listed. A request without the header is English too.
  const asked = c.req.header('Accept-Language')?.slice(0, 2);
  return asked === 'fr' || asked === 'ar' ? asked : 'en';
}

export function say(language: Language, text: string): string {
  // `Object.hasOwn` keeps a text such as `constructor` from finding an inherited property instead
  // of a translation. An unknown text comes back unchanged.
  if (language === 'en' || !Object.hasOwn(words, text)) return text;
  // The index follows the order of the pair in `words`, French at 0 and Arabic at 1.
  return words[text][language === 'fr' ? 0 : 1];
}
