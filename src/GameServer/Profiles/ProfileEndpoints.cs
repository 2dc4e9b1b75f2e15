/*
 * Lets players read their own profile, change it, and look up others by id. Update has
 * ProfileRules judge the change and writes to the store only on success; Own then reads the
 * account again for the answer. All profiles of stored accounts pass through Public, which adds
 * what depends on the account and the clock.
 */
namespace Brimvale.GameServer;

/// <summary>Public profiles: every signed-in player reads any, and changes their own.</summary>
sealed class ProfileEndpoints(IGameStore store, BadWordFile badWords, TimeProvider time)
{
    const int MostProfiles = 200;

    public void Map(Api api)
    {
        api.ForPlayers("POST /v2/player_profile", request => new GetPlayerProfileResp { PlayerProfile = Own(request) });
        api.ForPlayers("POST /v2/player_profile/update", Update);
        api.ForPlayers("POST /v2/player_profiles", request => Several(request, fallback: false));
        api.ForPlayers("POST /v2/player_profiles/fallback", request => Several(request, fallback: true));
    }

    PlayerData Own(ApiRequest request) => Public(store.Transact(data => data.Account(request.UserId)));

    UpdatePlayerProfileResp Update(ApiRequest request)
    {
        var change = request.Body<UpdatePlayerProfileReq>();
        // Read once, so that the result and the name's fault below are judged by the same list
        // even if the file changes meanwhile.
        var words = badWords.Read();
        var result = ProfileRules.Check(change, words);
        if (result == UpdatePlayerProfileResult.SUCCESS)
            store.ChangeAccount(request.UserId, account => ProfileRules.Apply(change, account, time.Seconds()));
        // A refused change is answered too, with the stored profile, so the game can show what
        // still holds.
        return new UpdatePlayerProfileResp
        {
            Result = result,
            NameFault = ProfileRules.FaultOfName(change, words),
            PlayerProfile = Own(request),
        };
    }

    /// <summary>Unknown players are left out or, with the fallback, get an empty profile.</summary>
    GetPlayerProfilesResp Several(ApiRequest request, bool fallback)
    {
        // A missing list counts as empty and nulls are dropped. Repeated ids count towards the
        // limit, though they share one entry in the answer.
        var userIds = (request.Body<GetPlayerProfilesReq>().UserIds ?? []).OfType<string>().ToList();
        if (userIds.Count > MostProfiles) throw Refusal.Invalid($"A call takes up to {MostProfiles} players.");
        return store.Transact(data =>
        {
            var profiles = new Dictionary<string, PlayerData>();
            foreach (var userId in userIds)
            {
                if (data.FindAccount(userId) is { } account) profiles[userId] = Public(account);
                else if (fallback) profiles[userId] = new PlayerData { UserId = userId };
            }
            return new GetPlayerProfilesResp { PlayerProfiles = profiles };
        });
    }

    /// <summary>
    /// Online is worked out for each answer: 299 seconds after the last activity it is true, at 300
    /// no longer.
    /// </summary>
    PlayerData Public(StoredAccount account) => account.PublicProfile(time.Seconds());
}
