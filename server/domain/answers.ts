/*
 * Lists an event's surveys and decides what becomes of an answer before it is stored. A first
 * answer and a later change both pass the same check of the survey's time window. A second answer
 * from the same person gets through only where the survey has allowedit set to 1; otherwise it
 * ends in a Refusal.
 */
import {type Call} from '../http/Call';
import {Refusal} from '../http/Refusal';
import {type Row} from '../tables/schema';
import {type AnyRow} from '../tables/Table';
import {timeText} from '../times';

type Response = Row<'survey_response'>;

interface SurveySettings {
  startdate?: string;
  enddate?: string;
}

/** All published surveys; the app itself leaves out those for other people. */
export function surveysFor(call: Call): AnyRow[] {
  const {db, eventid, me} = call;
  return db.surveys
    .filter(survey => survey.eventid === eventid)
    .flatMap(survey => {
      const form = db.event_forms.get(survey.formid);
      if (form?.ispublished !== 1) return [];
      const isTaken = db.survey_response.find(row => row.appuserid === me && row.formid === survey.formid);
      const {formname, formjson, formnumber} = form;
      return [{...survey, formname, formjson, formnumber, surveytaken: Number(isTaken !== undefined)}];
    });
}

/**
 * A survey without settings, or without one of the two dates, is open on that side. The dates are
 * compared as text, so they must be written in the same sortable form as timeText gives.
 */
function checkOpen(call: Call, formid: number): void {
  const {startdate, enddate} = (call.db.surveys.get(formid)?.settingsjson ?? {}) as SurveySettings;
  const now = timeText();
  if (startdate && now < startdate) throw new Refusal('This survey has not begun yet.');
  if (enddate && now > enddate) throw new Refusal('This survey is closed.');
}

/** A first answer, or a new one in its place where the survey allows that. */
export function newAnswer(call: Call, values: Partial<Response>): {existing: Response} | Partial<Response> {
  const formid = values.formid ?? 0;
  if (!call.db.event_forms.get(formid)) throw new Refusal('This form does not exist.');
  checkOpen(call, formid);
  const existing = call.db.survey_response.find(row => row.appuserid === values.appuserid && row.formid === formid);
  if (!existing) return values;
  if (call.db.surveys.get(formid)?.allowedit !== 1) throw new Refusal('You have already sent your answers.');
  // The row is changed here already, and the key existing sets this result apart from plain values
  // still to be stored.
  return {existing: call.db.survey_response.change(existing, values)};
}

export function changedAnswer(call: Call, response: Response, changes: Partial<Response>): Partial<Response> {
  checkOpen(call, response.formid);
  if (call.db.surveys.get(response.formid)?.allowedit !== 1) throw new Refusal('You have already sent your answers.');
  // Only responses is taken over, so a change cannot move an answer to another form or person;
  // without new responses the old ones stay.
  return {responses: changes.responses ?? response.responses};
}
