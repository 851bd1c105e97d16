import {HARBOUR, image, type Seed, t} from './Seed';

export interface Field {
  id: string;
  name: string;
  key: string;
  label: string;
  value?: unknown;
  isactive?: boolean;
  options?: {text: string; value: string; displayfields?: string}[];
  [setting: string]: unknown;
}

export function field(key: string, id: string, label: string, more: Partial<Field> = {}): Field {
  return {id, name: id, key, label, isactive: true, ...more};
}

export function options(...texts: (string | [text: string, value: string, displayfields?: string])[]) {
  return texts.map(entry => {
    const [text, value, displayfields = ''] = typeof entry === 'string' ? [entry, entry] : entry;
    return {text, value, displayfields};
  });
}

/** The attendee's profile form. A choice of role reveals a field, another one a whole section. */
const profileFields: Field[] = [
  field('section', 'about', t('About you', 'À propos de vous', 'نبذة عنك')),
  field(
    'textarea',
    'biography',
    t('What brings you to the harbour?', 'Qu’est-ce qui vous amène au port ?', 'ما الذي جاء بك إلى المرفأ؟'),
    {
      maxlen: 400,
    },
  ),
  field('textinput', 'phonenumber', t('Phone', 'Téléphone', 'الهاتف'), {defaultvalue: '+351'}),
  field('interest', 'interest', t('Your interests', 'Vos centres d’intérêt', 'اهتماماتك'), {
    options: options('Materials', 'Craft'),
  }),
  field(
    'singlecheckbox',
    'isnetworking',
    t('Other attendees may write to me', 'Les autres participants peuvent m’écrire', 'يمكن للمشاركين الآخرين مراسلتي'),
  ),
  field('section', 'work', t('Work', 'Travail', 'العمل')),
  field('textinput', 'designation', t('Job title', 'Fonction', 'المسمى الوظيفي'), {required: true}),
  field('textinput', 'company', t('Company', 'Entreprise', 'الشركة'), {required: true}),
  field('dropdown', 'country', t('Country', 'Pays', 'البلد'), {
    options: options('Portugal', 'Norway', 'France', 'Nigeria', 'Morocco', 'Ireland', 'Japan', 'Chile'),
  }),
  field('textinput', 'website', t('Web site', 'Site web', 'الموقع'), {
    conditions: {condition: 'contain', conditionValue: 'https://'},
  }),
  field('textinput', 'linkedin', 'LinkedIn'),
  field(
    'radiobuttons',
    'role',
    t('What do you do with boats?', 'Que faites-vous avec les bateaux ?', 'ما علاقتك بالقوارب؟'),
    {
      options: options(
        [t('I build them', 'Je les construis', 'أبنيها'), 'builder', 'yard'],
        [t('I own one', 'J’en possède un', 'أملك واحدًا'), 'owner', 'boat'],
        [t('I look at them', 'Je les regarde', 'أتأملها'), 'visitor'],
      ),
    },
  ),
  field('textinput', 'yard', t('Name of your yard', 'Nom de votre chantier', 'اسم ورشتك')),
  field('file', 'portfolio', t('Something you made', 'Quelque chose que vous avez fait', 'شيء من صنعك'), {
    filetype: 'document',
    maxupload: 2,
  }),
  field('section', 'boat', t('Your boat', 'Votre bateau', 'قاربك')),
  field('textinput', 'boatname', t('Its name', 'Son nom', 'اسمه')),
  field('numberinput', 'boatlength', t('Its length in metres', 'Sa longueur en mètres', 'طوله بالأمتار')),
];

/** The whole form with somebody's answers, as profiles keep it. Names in `secret` are for their owner alone. */
export function answeredProfile(answers: Record<string, unknown>, secret: string[] = []): string {
  const empty = (key: string) => (['interest', 'file'].includes(key) ? [] : '');
  const fields = profileFields.map(entry =>
    entry.key === 'section'
      ? entry
      : {...entry, value: answers[entry.name] ?? empty(entry.key), isactive: !secret.includes(entry.name)},
  );
  return JSON.stringify(fields);
}

const rating = field('rating', 'q1', t('How was it?', 'Comment était-ce ?', 'كيف كانت؟'), {required: true});
const remark = field('textarea', 'q2', t('Anything else?', 'Autre chose ?', 'هل من ملاحظات؟'), {required: false});

const everyKind: Field[] = [
  field(
    'label',
    'l1',
    t('Thank you for taking two minutes.', 'Merci de nous accorder deux minutes.', 'شكرًا لمنحنا دقيقتين من وقتك.'),
  ),
  field(
    'emojirating',
    's1',
    t('How do you feel on the quay?', 'Comment vous sentez-vous sur le quai ?', 'كيف تشعر على الرصيف؟'),
    {
      required: true,
    },
  ),
  field('rating', 's2', t('The programme so far', 'Le programme jusqu’ici', 'البرنامج حتى الآن'), {required: true}),
  field('radiobuttons', 's3', t('Did you find your way?', 'Avez-vous trouvé votre chemin ?', 'هل وجدت طريقك بسهولة؟'), {
    required: true,
    options: options([t('No', 'Non', 'لا'), 'no', 's4'], [t('Yes', 'Oui', 'نعم'), 'yes']),
  }),
  field('textinput', 's4', t('Where did you get lost?', 'Où vous êtes-vous perdu ?', 'أين ضللت الطريق؟')),
  field('checkboxes', 's5', t('What did you try?', 'Qu’avez-vous essayé ?', 'ماذا جرّبت؟'), {
    options: options(
      [t('Splicing', 'L’épissure', 'وصل الحبال'), 'Splicing'],
      [t('Rowing', 'L’aviron', 'التجديف'), 'Rowing'],
      [t('Tarring', 'Le goudronnage', 'التقطير'), 'Tarring'],
      [t('The harbour soup', 'La soupe du port', 'حساء المرفأ'), 'The harbour soup'],
    ),
  }),
  field('dropdown', 's6', t('How did you come?', 'Comment êtes-vous venu ?', 'كيف أتيت؟'), {
    options: options(
      [t('Tram', 'En tram', 'بالترام'), 'Tram'],
      [t('Ferry', 'En ferry', 'بالعبّارة'), 'Ferry'],
      [t('On foot', 'À pied', 'سيرًا على الأقدام'), 'On foot'],
      [t('Under sail', 'À la voile', 'بالشراع'), 'Under sail'],
    ),
  }),
  field(
    'numberinput',
    's7',
    t('How many forums have you been to?', 'À combien de forums avez-vous participé ?', 'كم منتدى حضرت من قبل؟'),
  ),
  field('textarea', 's8', t('What should we do better?', 'Que devrions-nous améliorer ?', 'ما الذي يمكننا تحسينه؟'), {
    maxlen: 500,
  }),
  field('datepicker', 's9', t('When did you arrive?', 'Quand êtes-vous arrivé ?', 'متى وصلت؟')),
  field(
    'datepicker',
    's10',
    t('When would you come next year?', 'Quand viendriez-vous l’an prochain ?', 'متى ستأتي في العام المقبل؟'),
    {
      pickertype: 'range',
    },
  ),
  field('hyperlink', 's11', t('Read more', 'En savoir plus', 'اقرأ المزيد'), {
    link: 'Our promises: https://harbour.test/promises',
  }),
];

const quiz: Field[] = [
  field(
    'radiobuttons',
    't1',
    t(
      'Which knot makes a loop that does not slip?',
      'Quel noeud forme une boucle qui ne glisse pas ?',
      'أي عقدة تصنع حلقة لا تنزلق؟',
    ),
    {
      required: true,
      options: options(
        [t('Bowline', 'Noeud de chaise', 'عقدة الكرسي'), 'Bowline'],
        [t('Sheet bend', 'Noeud d’écoute', 'عقدة الشراع'), 'Sheet bend'],
        [t('Clove hitch', 'Noeud de cabestan', 'عقدة الوتد'), 'Clove hitch'],
      ),
    },
  ),
  field(
    'radiobuttons',
    't2',
    t('Which side of a ship is port?', 'De quel côté d’un navire est bâbord ?', 'أي جانب من السفينة هو الميسرة؟'),
    {
      required: true,
      options: options(
        [t('Left', 'À gauche', 'اليسار'), 'Left'],
        [t('Right', 'À droite', 'اليمين'), 'Right'],
        [t('The one with the bar', 'Celui du bar', 'الجانب الذي فيه المقهى'), 'The one with the bar'],
      ),
    },
  ),
  field(
    'radiobuttons',
    't3',
    t(
      'How many high tides are there on most days?',
      'Combien de marées hautes compte presque chaque jour ?',
      'كم مرة يرتفع المد في معظم الأيام؟',
    ),
    {
      required: true,
      options: options(
        [t('One', 'Une', 'مرة'), 'One'],
        [t('Two', 'Deux', 'مرتان'), 'Two'],
        [t('Four', 'Quatre', 'أربع مرات'), 'Four'],
      ),
    },
  ),
];

export function seedForms(seed: Seed): void {
  const {db} = seed;
  const add = (formid: number, formtype: string, formname: string, fields: Field[], answers?: object) =>
    db.event_forms.insert({
      formid,
      eventid: HARBOUR,
      formtype,
      formname,
      formnumber: 1,
      ispublished: 1,
      formjson: JSON.stringify(fields),
      answers,
    });
  add(3001, 'profile', 'Profile', profileFields);
  add(3002, 'survey', t('Tell us more', 'Dites-nous en plus', 'أخبرنا المزيد'), everyKind);
  add(3003, 'survey', t('Your lunch', 'Votre déjeuner', 'غداؤك'), [
    field('radiobuttons', 's1', t('What will you eat tomorrow?', 'Que mangerez-vous demain ?', 'ماذا ستأكل غدًا؟'), {
      required: true,
      options: options(
        [t('Fish soup', 'Soupe de poisson', 'حساء السمك'), 'Fish soup'],
        [t('Grilled vegetables', 'Légumes grillés', 'خضار مشوية'), 'Grilled vegetables'],
        [t('Both', 'Les deux', 'كلاهما'), 'Both'],
      ),
    }),
  ]);
  add(3004, 'survey', t('Before you set sail', 'Avant de partir', 'قبل أن تبحر'), [
    field('textinput', 's1', t('What do you hope to learn?', 'Qu’espérez-vous apprendre ?', 'ماذا تأمل أن تتعلم؟'), {
      required: true,
    }),
  ]);
  add(3010, 'survey', t('Workshop benches', 'Établis des ateliers', 'طاولات الورشة'), [
    field(
      'rating',
      's1',
      t('Was there a bench and a vice for you?', 'Aviez-vous un établi et un étau ?', 'هل وجدت طاولة وملزمة لك؟'),
      {
        required: true,
      },
    ),
  ]);
  add(3011, 'survey', t('The keynote in one word', 'La conférence en un mot', 'الكلمة الافتتاحية في كلمة واحدة'), [
    field('textinput', 's1', t('Your word', 'Votre mot', 'كلمتك'), {required: true, maxlen: 40}),
  ]);
  add(3005, 'sessionrating', t('Rate this session', 'Évaluez cette session', 'قيّم هذه الجلسة'), [rating, remark]);
  add(3006, 'meetingrating', t('Rate this meeting', 'Évaluez ce rendez-vous', 'قيّم هذا الاجتماع'), [rating, remark]);
  add(3007, 'lead', 'Lead', [
    field(
      'radiobuttons',
      'leadscore',
      t('How warm is this lead?', 'Ce contact est-il prometteur ?', 'ما مدى جدية هذا العميل؟'),
      {
        required: true,
        options: options(
          [t('Hot', 'Chaud', 'ساخن'), 'hot'],
          [t('Warm', 'Tiède', 'دافئ'), 'warm'],
          [t('Cold', 'Froid', 'بارد'), 'cold'],
        ),
      },
    ),
    field('checkboxes', 'wants', t('Interested in', 'Intéressé par', 'مهتم بـ'), {
      options: options(
        [t('A quote', 'Un devis', 'عرض سعر'), 'quote'],
        [t('Samples', 'Des échantillons', 'عينات'), 'samples'],
        [t('A visit', 'Une visite', 'زيارة'), 'visit'],
      ),
    }),
    field('dropdown', 'when', t('Wants to buy', 'Souhaite acheter', 'ينوي الشراء'), {
      options: options(
        [t('Now', 'Maintenant', 'الآن'), 'now'],
        [t('This year', 'Cette année', 'هذا العام'), 'year'],
        [t('Later', 'Plus tard', 'لاحقًا'), 'later'],
      ),
    }),
    field('datepicker', 'call', t('Call back on', 'Rappeler le', 'معاودة الاتصال في')),
    field('textarea', 'remark', t('What was said', 'Ce qui a été dit', 'ما قيل')),
    field('file', 'memo', t('Voice note', 'Note vocale', 'ملاحظة صوتية'), {filetype: 'audio', maxupload: 1}),
  ]);
  add(3008, 'trivia', t('Knots and tides', 'Noeuds et marées', 'عقد ومدّ'), quiz, {
    t1: 'Bowline',
    t2: 'Left',
    t3: 'Two',
  });
  add(3009, 'checkout', 'Check-out', [
    field('textinput', 'firstname', 'First name', {required: true}),
    field('textinput', 'lastname', 'Last name', {required: true}),
    field('textinput', 'company', 'Company'),
    field('textinput', 'designation', 'Job title'),
  ]);

  const open = {startdate: seed.at(-1, '00:00'), enddate: seed.at(2, '00:00')};
  const survey = (formid: number, description: string, more: object) =>
    db.surveys.insert({formid, eventid: HARBOUR, description, settingsjson: open, ...more});
  survey(
    3002,
    t(
      'Two minutes that make next year better. Six people plan this forum, and they read every word you write.',
      'Deux minutes pour une année prochaine encore plus belle. Six personnes préparent ce forum et lisent chaque mot.',
      'دقيقتان تجعلان العام المقبل أفضل. يخطط لهذا المنتدى ستة أشخاص، وهم يقرؤون كل كلمة تكتبها.',
    ),
    {formlogo: image('surveys/forum')},
  );
  survey(
    3003,
    t(
      'So that the cooks buy enough fish.',
      'Pour que les cuisiniers achètent assez de poisson.',
      'ليشتري الطهاة ما يكفي من السمك.',
    ),
    {allowedit: 1, formlogo: image('surveys/lunch')},
  );
  survey(3004, t('Closed since the first morning.', 'Fermé depuis le premier matin.', 'مغلق منذ الصباح الأول.'), {
    settingsjson: {startdate: seed.at(-10, '00:00'), enddate: seed.at(-1, '09:00')},
  });
  survey(
    3010,
    t('For those who are in a workshop.', 'Pour celles et ceux qui suivent un atelier.', 'للمشاركين في الورش.'),
    {settingsjson: {...open, assignto: {group: ['302']}}, formlogo: image('surveys/benches')},
  );
  survey(3011, t('One word is enough.', 'Un seul mot suffit.', 'كلمة واحدة تكفي.'), {sessionid: 2001});
}
