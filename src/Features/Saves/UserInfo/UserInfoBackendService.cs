/*
 * Sends profile and storage requests to the server and reports back through callbacks. The public
 * methods hand Call a function that makes the request; Call runs it only during a session and
 * leads the outcome to success or failure. A failure is logged with the text of the method it came
 * from before onFailure hears of it.
 */
using BackendHttp;
using Brimvale.Common.Players;
using Zarnok.Backend.Server;

namespace Brimvale.Features.Users;

public sealed class UserInfoBackendService(BackendServer server, BackendLog log) : IUserInfoBackendService
{
    public void ReadOtherPlayerStorage(
        IReadOnlyList<string> keys, string playerID, Action<string, Dictionary<string, string>> onSuccess, Action? onFailure)
    {
        // With nothing to ask for, success is reported at once, before this method returns and
        // even without a session.
        if (keys.Count == 0) onSuccess(playerID, []);
        else Call("Failed to read other user storage", Read, documents => onSuccess(playerID, documents), onFailure);

        async Task<Dictionary<string, string>> Read(BackendHttpClient client)
        {
            // The server would take no name for the caller's own.
            ArgumentException.ThrowIfNullOrEmpty(playerID);
            var ids = keys.Select(key => new ReadStorageObjectId { Collection = "PlayerData", Key = key, UserId = playerID });
            var answer = await client.ReadStorageObjectsAsync(new ReadStorageObjectsRequest { ObjectIds = [.. ids] });
            var documents = new Dictionary<string, string>();
            // A key the server didn't return is missing from the result, not mapped to an empty
            // string. If a key comes twice, the later object wins.
            foreach (var found in answer.Objects ?? []) documents[found.Key ?? ""] = found.Value ?? "";
            return documents;
        }
    }

    public void UpdateServerPlayerProfile(
        string name, string avatarID, string frameID, string? battleJson, Action? successCallback, Action? onFailure)
    {
        Call("Failed to share player profile", Update, _ => successCallback?.Invoke(), onFailure);

        async Task<UpdatePlayerProfileResp> Update(BackendHttpClient client)
        {
            var answer = await client.UpdatePlayerProfileAsync(new UpdatePlayerProfileReq
            {
                DisplayName = name,
                AvatarId = avatarID,
                FrameId = frameID,
                BadgeIds = string.IsNullOrEmpty(battleJson) ? null : [battleJson],
            });
            // Other results end in an exception, so a refusal by the server takes the same failure
            // path as a failed request. A refused name is also queued in Refusals, from which
            // RefusalNotices tells the player.
            if (answer.Result == UpdatePlayerProfileResult.SUCCESS) return answer;
            if (answer.Result == UpdatePlayerProfileResult.INVALID_DISPLAY_NAME)
                server.Refusals.Add(new("account.name", ReasonFor(answer.NameFault)));
            throw new InvalidDataException($"{answer.Result}");
        }
    }

    /// <summary>
    /// The profile is passed on as it came, so the success callback has to expect null.
    /// </summary>
    public void GetPlayerProfile(Action<IBackendPlayerData?> successCallback, Action? onFailure) => Call("Failed to get player profile",
        client => client.GetPlayerProfileAsync(new GetPlayerProfileReq()), answer => successCallback(answer.PlayerProfile), onFailure);

    /// <summary>
    /// Gives translation keys, not texts: a name that is too short yields profile.tooShort, which
    /// RefusalNotices translates and sets into the account.name message.
    /// </summary>
    static string ReasonFor(NameFault fault) => fault switch
    {
        NameFault.TooShort => "profile.tooShort",
        NameFault.TooLong => "profile.tooLong",
        NameFault.Unchosen => "profile.unchosen",
        _ => "profile.refused",
    };

    void Call<T>(string failed, Func<BackendHttpClient, Task<T>> call, Action<T> onSuccess, Action? onFailure)
    {
        // Client is only touched while the server is online. Otherwise Fail runs directly, so
        // onFailure can be called before the public method has returned.
        if (server.IsOnline) call(server.Client!).Then(onSuccess, Fail, Fail);
        else Fail(new InvalidOperationException("There is no session."));

        void Fail(Exception failure)
        {
            log.Warning($"{failed}: {failure.Message}");
            onFailure?.Invoke();
        }
    }
}
