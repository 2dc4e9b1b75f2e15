/*
 * Fetches a player's saves and guild and keeps one record for each player id. The two requests run
 * independently; each answer fills the same record and raises OnPlayerUpdated, so listeners may be
 * called twice for one fetch, in either order.
 */
using Brimvale.Common.Guild;
using Brimvale.Common.Localization;
using Brimvale.Common.Players;
using Brimvale.Common.PopupTextMessage;

namespace Brimvale.Features.PlayerScout;

public sealed class PlayerScoutService(IUserInfoBackendService backend, ScoutReader reader, IPopupTextMessageService messages,
    ILocalizationService texts, IGuildExplorerService? guilds = null) : IPlayerScoutService
{
    readonly Dictionary<string, PlayerScoutData> _playersDic = [];

    public event Action<string>? OnPlayerUpdated;

    public IPlayerScoutData? GetPlayerScoutData(string playerID) => _playersDic.GetValueOrDefault(playerID);

    public void FetchPlayerInfos(IUserInfo userInfo)
    {
        var id = userInfo.UserID;
        // Both handlers index the record, so it must exist before the requests go out. One from an
        // earlier fetch is kept, and its values stay readable meanwhile.
        _playersDic.TryAdd(id, new PlayerScoutData());
        _playersDic[id].IsLoading = true;
        // A failure is handled as an answer without documents: loading ends, a message appears and
        // the old values stay.
        backend.ReadOtherPlayerStorage(ScoutReader.Keys, id, OnStorageReceived, () => OnStorageReceived(id, []));
        if (userInfo.GetGuildID() is { Length: > 0 } guildId) guilds?.FetchGuildFromID(guildId, guild => OnGuildReceived(id, guild), null);
    }

    void OnStorageReceived(string playerID, Dictionary<string, string> documents)
    {
        _playersDic[playerID].IsLoading = false;
        reader.Read(documents, _playersDic[playerID]);
        if (documents.Count == 0) messages.ShowMessage(texts.GetTranslation("scout.failed"));
        OnPlayerUpdated?.Invoke(playerID);
    }

    void OnGuildReceived(string playerID, ITolvatGuild guild)
    {
        _playersDic[playerID].Guild = guild;
        OnPlayerUpdated?.Invoke(playerID);
    }
}
