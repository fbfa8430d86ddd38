/** A growth path as the backend stores it; times in milliseconds. Its full rules stand in the schema beside. */
export type RawLearningPath = {
  id: string;
  index: number;
  displayName: string;
  durationDisplay: string;
  surveyType: string;
  collections: string[];
  finishedCollections?: string[] | null;
  progress: number;
  progressTotal: number;
  progressPercentage: number;
  startDate: number;
  endDate: number;
  completedAt?: number | null;
  nextSurveyDate?: number | null;
  nextSurveyId?: string | null;
  nextSurveyType?: string | null;
  nextSurveys: string[];
  completedNextSurveys: string[];
  updateStatus: 'create' | 'update' | 'surveysDone';
  results?: any;
  template?: any;
  [key: string]: any;
};

export type LearningPath = Omit<RawLearningPath, 'startDate' | 'endDate' | 'completedAt'> & {
  startDate: Date;
  endDate: Date;
  completedAt?: Date;
};
