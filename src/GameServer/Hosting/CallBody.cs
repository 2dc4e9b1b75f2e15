/*
 * Brings a request's body into memory within the limits of its CallWeight, and holds one place
 * among the calls in HeavyCalls until Dispose gives it back. Api calls Read once and disposes only
 * after the handler's answer has been written and packed. Read refuses by the declared length,
 * ReadAll gathers the bytes and unpacks gzip, and the first step that needs a place sets _place,
 * which later steps leave alone.
 */
using System.IO.Compression;
using Microsoft.AspNetCore.Http;

namespace Brimvale.GameServer;

/// <summary>Reads what a call brings, and keeps its place among the heavy ones until it has been worked on.</summary>
sealed class CallBody(HttpContext http, string userId, CallWeight weight, HeavyCalls heavy) : IDisposable
{
    IDisposable? _place;

    public void Dispose() => _place?.Dispose();

    public async Task<ReadOnlyMemory<byte>> Read()
    {
        // A call that declares no length passes, since null > n is false; where a body is allowed,
        // Gather counts the bytes as they come.
        if (http.Request.ContentLength > weight.LargestBody) throw Refusal.TooLarge();
        var body = weight.LargestBody == 0 ? default : await ReadAll();
        _place ??= await heavy.DoUsual(userId, http.RequestAborted);
        return body;
    }

    /// <summary>First all that comes over the line, however slow that is, and only then what is packed in it.</summary>
    async Task<ReadOnlyMemory<byte>> ReadAll()
    {
        var request = http.Request;
        IDisposable? line = null;
        try
        {
            var length = (int)(request.ContentLength ?? weight.LargestBody);
            var body = await Gather(request.Body, length, http.RequestAborted, whenHeavy: () =>
            {
                line = heavy.Coming.Open(userId, length, http.Abort);
                return Task.CompletedTask;
            });
            // Stands before TakeIn, whose ??= then keeps this place, so a call never waits for a
            // second one while it holds the first.
            if (weight.MayAnswerMuch) _place = await heavy.HandOut(userId, http.RequestAborted);
            if (body.Length > HeavyCalls.Limit) await TakeIn();
            if (request.Headers.ContentEncoding == "gzip")
            {
                var packed = new GZipStream(body, CompressionMode.Decompress);
                body = await Gather(packed, weight.LargestBody, http.RequestAborted, TakeIn);
            }
            return body.GetBuffer().AsMemory(0, (int)body.Length);
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            throw error is BadHttpRequestException { StatusCode: 413 } ? Refusal.TooLarge() : Refusal.Invalid("The body is damaged.");
        }
        finally
        {
            line?.Dispose();
        }
    }

    async Task TakeIn() => _place ??= await heavy.TakeIn(userId, http.RequestAborted);

    static async Task<MemoryStream> Gather(Stream from, int most, CancellationToken end, Func<Task> whenHeavy)
    {
        var (gathered, chunk) = (new MemoryStream(), new byte[8192]);
        while (await from.ReadAsync(chunk, end) is > 0 and var count)
        {
            var length = gathered.Length + count;
            if (length > most) throw Refusal.TooLarge();
            // True at most once: with 61,440 bytes gathered and 8,192 more, 69,632 passes the
            // limit of 65,536, and from then on the second half is false.
            if (length > HeavyCalls.Limit && gathered.Length <= HeavyCalls.Limit)
            {
                await whenHeavy();
                // Growing by and by would take three times as much.
                gathered.Capacity = most;
            }
            gathered.Write(chunk, 0, count);
        }
        // GZipStream reads from the current position, which the writes have left at the end.
        gathered.Position = 0;
        return gathered;
    }
}
