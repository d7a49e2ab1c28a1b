import axios from 'axios';
import type { Configuration } from './configuration';
import type { HttpClient } from './request';

/** A development server, for callers that name no address; the app always names one. */
export const BASE_PATH = 'http://localhost:5001/v1';

/** What every group's class keeps for its calls. */
export class BaseAPI {
  basePath: string;
  client: HttpClient;
  configuration?: Configuration;

  constructor(configuration?: Configuration, basePath = BASE_PATH, client: HttpClient = axios) {
    this.basePath = configuration?.basePath || basePath;
    this.client = client;
    this.configuration = configuration;
  }
}
