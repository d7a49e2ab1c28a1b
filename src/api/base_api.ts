import axios from 'axios';
import type { Configuration } from './configuration';
import type { HttpClient } from './request';

/** Address of a development server. Only clients without a base address use it, and the app always sets one. */
export const BASE_PATH = 'http://localhost:5001/v1';

/** Base class of the classes with REST operations. */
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
