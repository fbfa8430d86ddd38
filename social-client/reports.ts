/*
 * Asks whether the member has reported a post, comment or user, and makes or withdraws such a
 * report.
 */
import { done } from './core/ask';
import { ask } from './core/session';
import type { ReportType } from './types';

export const isReportedByMe = (type: ReportType, id: string) => ask<boolean>('isReportedByMe', { type, id });
export const createReport = (type: ReportType, id: string) => done('createReport', { type, id });
export const deleteReport = (type: ReportType, id: string) => done('deleteReport', { type, id });
