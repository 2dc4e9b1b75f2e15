using System.IO.Compression;
using System.Text;
using Microsoft.AspNetCore.Http;

namespace Brimvale.GameServer;

/// <summary>Reads what a call brings, and keeps its place among the heavy ones until it has been worked on.</summary>
sealed class CallBody(HttpContext http, string userId, CallWeight weight, HeavyCalls heavy) : IDisposable
{
    IDisposable? _place;

    public void Dispose() => _place?.Dispose();

    /// <summary>First all that comes over the line, however slow that is, and only then what is packed in it.</summary>
    public async Task<string> Read()
    {
        var request = http.Request;
        if (request.ContentLength > weight.LargestBody) throw Refusal.TooLarge();
        if (weight.LargestBody == 0) return "";
        IDisposable? line = null;
        using var end = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted);
        try
        {
            var body = await Gather(request.Body, end.Token, whenHeavy: () =>
            {
                line = heavy.Receive(userId, request.ContentLength ?? weight.LargestBody);
                end.CancelAfter(HeavyCalls.LongestOnTheLine);
                return Task.CompletedTask;
            });
            if (weight.MayAnswerMuch || body.Length > HeavyCalls.Limit) await TakePlace();
            if (request.Headers.ContentEncoding == "gzip")
                body = await Gather(new GZipStream(body, CompressionMode.Decompress), http.RequestAborted, TakePlace);
            return Encoding.UTF8.GetString(body.GetBuffer(), 0, (int)body.Length);
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            throw error is BadHttpRequestException { StatusCode: 413 } ? Refusal.TooLarge() : Refusal.Invalid("The body is damaged.");
        }
        catch (OperationCanceledException) when (!http.RequestAborted.IsCancellationRequested)
        {
            throw Refusal.Invalid("The body came too slowly.");
        }
        finally
        {
            line?.Dispose();
        }
    }

    async Task TakePlace() => _place ??= await heavy.Begin(http.RequestAborted);

    async Task<MemoryStream> Gather(Stream from, CancellationToken end, Func<Task> whenHeavy)
    {
        var (gathered, chunk) = (new MemoryStream(), new byte[8192]);
        while (await from.ReadAsync(chunk, end) is > 0 and var count)
        {
            var length = gathered.Length + count;
            if (length > weight.LargestBody) throw Refusal.TooLarge();
            if (length > HeavyCalls.Limit && gathered.Length <= HeavyCalls.Limit) await whenHeavy();
            gathered.Write(chunk, 0, count);
        }
        gathered.Position = 0;
        return gathered;
    }
}
