/*
 * Names the models whose tables make up the database, and the place of its file. `deleteAll` goes
 * through this list, so a table whose model is left out of it would keep its rows.
 */
import {APP_CONFIGS} from '@/core/constants/appConstants';
import {type Model} from './schema';
import {AnalyticsModel} from './schemas/AnalyticsModel';
import {ChatModel} from './schemas/ChatModel';
import {CommunityChatModel} from './schemas/CommunityChatModel';
import {ExhibitorModel} from './schemas/ExhibitorModel';
import {FilterModel} from './schemas/FilterModel';
import {KioskUserModel} from './schemas/KioskUserModel';
import {OfflineLeadModel} from './schemas/OfflineLeadModel';
import {RemovedSuggestedUserModel} from './schemas/RemovedSuggestedUserModel';
import {SponsorModel} from './schemas/SponsorModel';
import {SuppportChatModel} from './schemas/SuppportChatModel';
import {SuppportChatThreadModel} from './schemas/SuppportChatThreadModel';
import {UserExtraInfoModel} from './schemas/UserExtraInfoModel';

const schema: readonly Model[] = [
  ChatModel,
  FilterModel,
  UserExtraInfoModel,
  SuppportChatModel,
  SuppportChatThreadModel,
  CommunityChatModel,
  RemovedSuggestedUserModel,
  AnalyticsModel,
  ExhibitorModel,
  SponsorModel,
  KioskUserModel,
  OfflineLeadModel,
];

/**
 * `folder` puts nothing between its two parts: a `mainPath` of `/data/` gives `/data/database`,
 * one of `/data` gives `/datadatabase`.
 */
export const databaseConfig = {
  schema,
  schemaVersion: 18,
  folder: `${APP_CONFIGS.mainPath}database`,
  file: 'event.db',
};
