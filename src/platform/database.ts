import {type DatabaseModule} from './database.types';

export declare const openSqlDatabase: DatabaseModule['openSqlDatabase'];
