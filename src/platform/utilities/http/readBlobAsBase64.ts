const DATA_URL_HEADER = /^data:.*?;base64,/;

export function readBlobAsBase64(blob: Blob, reader: FileReader): Promise<string> {
  return new Promise((resolve, reject) => {
    reader.onload = () => {
      const dataUrl = typeof reader.result === 'string' ? reader.result : '';
      if (DATA_URL_HEADER.test(dataUrl)) resolve(dataUrl.replace(DATA_URL_HEADER, ''));
      else reject(new Error(`Unexpected header in base64 file: ${dataUrl.slice(0, 30)}...`));
    };
    reader.onerror = () => reject(reader.error ?? new Error("The file can't be read."));
    reader.onabort = () => reject(new Error('Reading the file was aborted.'));
    reader.readAsDataURL(blob);
  });
}
