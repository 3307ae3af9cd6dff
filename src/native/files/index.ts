export { fromFileName, toFileName } from './fileNames';
export {
  deleteFile,
  getFileSize,
  listFiles,
  moveFile,
  openDirectory,
  readFile,
  writeFile,
} from './files';
export { downloadFile, FileTransferError, uploadFile } from './transfers';
