import axios from 'axios';
import type { Configuration } from './configuration';
import type { HttpClient } from './request';

/** Default address, for a development server. The app always sets its own. */
export const BASE_PATH = 'http://localhost:5001/v1';

/** Base class of all REST clients. */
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
