/*
 * Reads the player's guild from JSON in the stored settings, parsing it anew at each call.
 */
using Brimvale.Common.Guild;
using Brimvale.Engine.Storage;
using Newtonsoft.Json;

namespace Brimvale.Features.Users;

public sealed class PlayerPrefsUserGuildInfoProvider(IStoredSettings settings) : IUserGuildInfoProvider
{
    public IUserGuildInfo GetUserGuildInfo()
    {
        try
        {
            // Empty text deserializes to null, so a new guild takes its place, as it does for
            // broken JSON.
            return JsonConvert.DeserializeObject<UserGuildInfo>(settings.GetString(UserGuildInfo.GUILD_BACKUP_PREF)) ?? new();
        }
        catch (JsonException)
        {
            return new UserGuildInfo();
        }
    }
}
