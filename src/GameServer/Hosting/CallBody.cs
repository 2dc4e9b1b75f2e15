using System.IO.Compression;
using Microsoft.AspNetCore.Http;

namespace Brimvale.GameServer;

/// <summary>Reads what a call brings, and keeps its place among the heavy ones until it has been worked on.</summary>
sealed class CallBody(HttpContext http, string userId, CallWeight weight, HeavyCalls heavy) : IDisposable
{
    IDisposable? _place;

    public void Dispose() => _place?.Dispose();

    /// <summary>First all that comes over the line, however slow that is, and only then what is packed in it.</summary>
    public async Task<ReadOnlyMemory<byte>> Read()
    {
        var request = http.Request;
        if (request.ContentLength > weight.LargestBody) throw Refusal.TooLarge();
        if (weight.LargestBody == 0) return default;
        IDisposable? line = null;
        using var end = CancellationTokenSource.CreateLinkedTokenSource(http.RequestAborted);
        try
        {
            var length = (int)(request.ContentLength ?? weight.LargestBody);
            var body = await Gather(request.Body, length, end.Token, whenHeavy: () =>
            {
                line = heavy.Receive(userId, length);
                end.CancelAfter(HeavyCalls.LongestOnTheLine);
                return Task.CompletedTask;
            });
            if (weight.MayAnswerMuch) await TakePlace(bringsMuch: false);
            if (body.Length > HeavyCalls.Limit) await TakePlace(bringsMuch: true);
            if (request.Headers.ContentEncoding == "gzip")
            {
                var packed = new GZipStream(body, CompressionMode.Decompress);
                body = await Gather(packed, weight.LargestBody, http.RequestAborted, () => TakePlace(bringsMuch: true));
            }
            return body.GetBuffer().AsMemory(0, (int)body.Length);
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

    async Task TakePlace(bool bringsMuch) => _place ??= await heavy.Begin(userId, bringsMuch, http.RequestAborted);

    static async Task<MemoryStream> Gather(Stream from, int most, CancellationToken end, Func<Task> whenHeavy)
    {
        var (gathered, chunk) = (new MemoryStream(), new byte[8192]);
        while (await from.ReadAsync(chunk, end) is > 0 and var count)
        {
            var length = gathered.Length + count;
            if (length > most) throw Refusal.TooLarge();
            if (length > HeavyCalls.Limit && gathered.Length <= HeavyCalls.Limit)
            {
                await whenHeavy();
                // Growing by and by would take three times as much.
                gathered.Capacity = most;
            }
            gathered.Write(chunk, 0, count);
        }
        gathered.Position = 0;
        return gathered;
    }
}
