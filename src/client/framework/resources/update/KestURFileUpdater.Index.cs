using System.Globalization;

namespace Game;

/// <content>Reads the index of the update server.</content>
public sealed partial class KestURFileUpdater
{
    private const int mostRetries = 301;
    private const int quickRetries = 10;

    private string dataBase = "";
    private byte[] serverIndex = [];

    /// <summary>Fetches the server's index, with patience.</summary>
    private IEnumerable<Wait> FetchIndex()
    {
        var isTest = _useTestIndex;
        // The stamp only keeps caches from answering.
        var stamp = DateTime.Now.ToString("yyyymmddhhmmss", CultureInfo.InvariantCulture);
        for (var retries = 0; ;)
        {
            var platform = $"{KestURConfig.runtimePlatform.ToLowerInvariant()}{(isTest ? "-test" : "")}/";
            dataBase = _downloadUrl + platform;
            var url = $"{_indexUrl}{platform}{KestURConfig.updatableResourceIndexFileName}?v={stamp}";
            using var request = new WebRequest(url) { certificateCheck = URCertificateHandler.instance };
            yield return Wait.For(request.Send());
            if (!request.isError)
            {
                serverIndex = request.data;
                yield break;
            }
            var reason = $"url={url} :: error={request.error}";
            if (isTest && request.status == 404)
            {
                KestLog.Info($"Download file index fail use test-index, use normal and try again: {reason}");
                isTest = false;
                continue;
            }
            if (retries >= mostRetries) throw IndexFailure(request, reason);
            retries++;
            KestLog.Info($"Download file index fail,try again: {reason}");
            var pause = retries > quickRetries ? 0.5f : 0.25f;
            yield return Wait.RealSeconds(request.isHttpError ? 2 * pause : pause);
        }
    }

    private static UpdateFailure IndexFailure(WebRequest request, string reason)
    {
        var type = request.isHttpError ? KestURFileUpdateWait.ErrorType_Download : KestURFileUpdateWait.ErrorType_File;
        return new UpdateFailure(type, $"Download file index fail : {reason}", "index", $"({request.status}){request.error}")
        {
            logText = $"Download file index fail: {reason}",
        };
    }
}
