/*
 * Answers the calls that read, write and delete players' JSON documents, as text or as parsed
 * JSON. Names and lists are checked, and the work on several documents is done in one store
 * transaction, so a refusal keeps none of it. A single small document first tries the store's
 * plain replacement, and goes through the transaction only if nothing was replaced. The JSON
 * routes convert at the edges and share the reading and writing with the text routes.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>Each player's documents. A write that names a version is taken only while the stored document still has it.</summary>
sealed class StorageEndpoints(IGameStore store, TimeProvider time)
{
    /// <summary>
    /// Per call, counted before duplicates are dropped.
    /// </summary>
    const int MostObjects = 256;

    /// <summary>What an account keeps. After three months of play it has 80 documents and a third of a megabyte.</summary>
    const int MostKept = 256, MostBytes = 4 << 20;

    /// <summary>Documents up to their share of the room are always taken, so most saves need not ask how much there is.</summary>
    const int Share = MostBytes / MostKept;

    /// <summary>A larger document is never shown to others.</summary>
    const int LargestShown = 256 * 1024;

    public void Map(Api api)
    {
        api.ForPlayers("POST /v2/storage", request => new StorageObjects { Objects = Read(request, mayReadOthers: true) },
            CallWeight.NamesSaves);
        api.ForVisitors("PUT /v2/storage", request => Write(request.UserId, Listed(request.Body<WriteStorageObjectsRequest>().Objects)),
            CallWeight.WritesSaves);
        api.ForPlayers("PUT /v2/storage/delete", Delete, CallWeight.NamesSaves);
        api.ForPlayers("POST /v2/storage/json", request =>
            new StorageObjectsJson { Objects = Read(request, mayReadOthers: false).ConvertAll(AsJson) }, CallWeight.NamesSaves);
        // Listed must come before AsText, which reads members of each item and would fail on a
        // null one.
        api.ForVisitors("PUT /v2/storage/json", request =>
            Write(request.UserId, Listed(request.Body<WriteStorageObjectsJsonRequest>().Objects).ConvertAll(AsText)),
            CallWeight.NamesSaves);
    }

    List<StorageObject> Read(ApiRequest request, bool mayReadOthers)
    {
        var ids = Listed(request.Body<ReadStorageObjectsRequest>().ObjectIds);
        // An empty owner means the caller, so a document named once with and once without the
        // caller's own id is read once.
        var names = ids
            .Select(id => (Owner: id.UserId is { Length: > 0 } named ? named : request.UserId, Collection: Name(id.Collection),
                Key: Name(id.Key)))
            .Distinct().ToList();
        // Checked before the store is asked, so the refusal doesn't tell whether the document
        // exists. One forbidden name refuses the whole call.
        if (names.Exists(name => name.Owner != request.UserId && !(mayReadOthers && PublicDocuments.Contains(name.Collection, name.Key))))
            throw Refusal.NotYours();
        if (names.DistinctBy(name => name.Owner).Skip(1).Any()) throw Refusal.Invalid("A call reads the documents of one player.");
        // Documents that don't exist are left out, so the answer may be shorter than the request.
        var found = store.Transact(data =>
            names.Select(name => data.FindObject(name.Owner, name.Collection, name.Key)).OfType<StorageObject>().ToList());
        // The player's own documents come whole at any size. Others' have passed the check above,
        // without which AsOthersSeeIt would not find their key.
        return
        [
            .. found.Where(stored => stored.UserId == request.UserId || stored.Value!.Length <= LargestShown)
                .Select(stored => stored.UserId == request.UserId ? stored : PublicDocuments.AsOthersSeeIt(stored)),
        ];
    }

    /// <summary>
    /// The claim is made of the first three characters of the user id, so players who share them
    /// take turns too.
    /// </summary>
    async Task<object> Write(string userId, List<WriteStorageObject> writes)
    {
        foreach (var write in writes)
        {
            Refusal.Require(write.Version ?? "", "version", shortest: 0);
            RequireJsonObject(write.Value);
        }
        // Games send one document at a time, of which there nearly always is an older copy.
        if (writes is [var only] && !IsLarge(only))
        {
            // False means that there is no such document or that it has another version; the
            // transaction below tells which. The room needs no check here, since a replacement
            // adds no document and small ones are not held to the byte limit.
            var stored = Stored(userId, only);
            if (await store.ReplaceObject(stored, only.Version ?? "")) return new StorageObjectAcks { Acks = [Ack(stored)] };
        }
        // Of two calls at once, the second shall see what the first has stored.
        return store.Transact(data =>
        {
            // Must be measured before the writes, as RequireRoom refuses only growth. Its
            // exception undoes them all.
            var before = data.SizeOfObjects(userId);
            var acks = writes.ConvertAll(write => Write(data, userId, write));
            RequireRoom(before, data.SizeOfObjects(userId), writes.Exists(IsLarge));
            return new StorageObjectAcks { Acks = acks };
        }, claim: $"saves {userId[..3]}");
    }

    /// <summary>
    /// The share is 4 MiB / 256 = 16,384 bytes; a value of exactly that size is not large.
    /// RequireJsonObject has ruled out null before.
    /// </summary>
    static bool IsLarge(WriteStorageObject write) => Encoding.UTF8.GetByteCount(write.Value!) > Share;

    // Accounts from before there was a limit may have more, and go on.
    static void RequireRoom((int Count, long Bytes) before, (int Count, long Bytes) after, bool hasLarge)
    {
        // From 256 to 257 documents is refused, while an account with 300 may go on replacing
        // them.
        if (after.Count > MostKept && after.Count > before.Count)
            throw Refusal.AccountIsFull($"An account keeps up to {MostKept} documents.");
        if (after.Bytes > MostBytes && after.Bytes > before.Bytes && hasLarge)
            throw Refusal.AccountIsFull($"An account keeps up to {MostBytes >> 20} MB.");
    }

    StorageObjectAck Write(IStoreTransaction data, string userId, WriteStorageObject write)
    {
        // Without a version, a failed replacement means that there is no document yet, so it is
        // added. With one, the document is missing or has changed, and the call is refused.
        if (Replace(data, userId, write) is { } replaced) return replaced;
        // It would outlive an account that is deleted meanwhile.
        data.ClaimAccount(userId);
        if (!string.IsNullOrEmpty(write.Version)) throw Refusal.Invalid("The stored object has another version.");
        var stored = Stored(userId, write);
        data.AddObject(stored);
        return Ack(stored);
    }

    StorageObjectAck? Replace(IStoreTransaction data, string userId, WriteStorageObject write)
    {
        // The new version is made here, while write.Version is the one expected in the store. The
        // ack must come from this same object, as each call of Stored makes another version.
        var stored = Stored(userId, write);
        return data.ReplaceObject(stored, write.Version ?? "") ? Ack(stored) : null;
    }

    StorageObject Stored(string userId, WriteStorageObject write) => new()
    {
        UserId = userId,
        Collection = Name(write.Collection),
        Key = Name(write.Key),
        Value = write.Value,
        Version = Guid.NewGuid().ToString("N"),
        UpdateTime = time.Seconds().AsTimeText(),
    };

    static StorageObjectAck Ack(StorageObject stored) =>
        new() { UserId = stored.UserId, Collection = stored.Collection, Key = stored.Key, Version = stored.Version };

    object Delete(ApiRequest request)
    {
        var ids = Listed(request.Body<DeleteStorageObjectsRequest>().ObjectIds);
        return store.Transact(data =>
        {
            // A bad name throws inside the transaction, so deletions before it are undone as well.
            foreach (var id in ids) data.DeleteObject(request.UserId, Name(id.Collection), Name(id.Key));
            return Api.Empty;
        });
    }

    static string Name(string? name) => Refusal.Require(name, "collection and the key");

    /// <summary>
    /// A missing list counts as empty. 256 items pass; 257, or a null among them, are refused.
    /// </summary>
    static List<T> Listed<T>(List<T>? items) =>
        items == null || items.Count <= MostObjects && !items.Exists(item => item == null)
            ? items ?? []
            : throw Refusal.Invalid($"A call takes up to {MostObjects} objects.");

    static void RequireJsonObject(string? value)
    {
        // Null is never longer than the limit, so it goes on as empty text, in which IsJsonObject
        // finds no object.
        if (!(value?.Length > HeavyCalls.Limit ? StoreJson.IsObject(Encoding.UTF8.GetBytes(value)) : IsJsonObject(value ?? "")))
            throw Refusal.Invalid("The value must be a JSON object.");
    }

    static bool IsJsonObject(string value)
    {
        try
        {
            // Tokens are only walked through, so no tree is built and dates stay text.
            using var text = new JsonTextReader(new StringReader(value)) { DateParseHandling = DateParseHandling.None };
            if (!text.Read() || text.TokenType != JsonToken.StartObject) return false;
            text.Skip();
            // Skip stops at the brace that closes the first one. Anything after it, as in "{} {}",
            // is refused, by this second read or by the reader's exception.
            return text.TokenType == JsonToken.EndObject && !text.Read();
        }
        catch (JsonException)
        {
            return false;
        }
    }

    static StorageObjectJson AsJson(StorageObject stored) => new()
    {
        UserId = stored.UserId,
        Collection = stored.Collection,
        Key = stored.Key,
        Value = ApiJson.Read<Dictionary<string, JToken>>(stored.Value!),
        Version = stored.Version,
        UpdateTime = stored.UpdateTime,
    };

    /// <summary>
    /// A missing value stays null, for RequireJsonObject to refuse.
    /// </summary>
    static WriteStorageObject AsText(WriteStorageObjectJson write) => new()
    {
        Collection = write.Collection,
        Key = write.Key,
        Value = write.Value == null ? null : ApiJson.Write(write.Value),
        Version = write.Version,
    };
}
