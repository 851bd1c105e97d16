const ROUTES: Partial<Record<string, string>> = {
  exhibitor: 'Exhibitor',
  speaker: 'Speaker',
  sponsor: 'Sponsor',
  schedule: 'Schedule',
  news: 'News',
  gallery: 'Gallery',
  about: 'EventGuide',
  community: 'Community',
  gamification: 'Gamification',
  attendee: 'Attendees',
  survey: 'Survey',
  maps: 'Maps',
  social: 'Social',
  webview: 'WebView',
  message: 'Messages',
  meetings: 'Meetings',
  itinerary: 'Itinerary',
};

/** The route of the drawer that shows a menu tab of this type. */
export function mapEventMenuRoutesToDrawer(type: string): string {
  return ROUTES[type] ?? 'Overview';
}
