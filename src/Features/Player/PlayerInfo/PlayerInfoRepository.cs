/*
 * Reads and changes the player's saved name, equipped icon and unlocked icons.
 */
namespace Brimvale.Features.PlayerInfo;

public sealed class PlayerInfoRepository(IDataHandler handler, PlayerInfoData data) : DataRepository<PlayerInfoData>(handler, data)
{
    public string GetPlayerName() => _data.PlayerName;
    public string? GetEquippedAvatarIconId() => _data.EquippedAvatarIconId;
    public bool IsAvatarIconUnlocked(string id) => _data.UnlockedAvatarIcons.Contains(id);
    public void SetPlayerName(string name) => Change(ref _data.PlayerName, name);
    public void EquipAvatarIconId(string id) => Change(ref _data.EquippedAvatarIconId, id);

    public void UnlockAvatarIconId(string id)
    {
        // Keeps ids from being listed twice and spares a save, since the service may call this
        // each time it checks an icon.
        if (IsAvatarIconUnlocked(id)) return;
        _data.UnlockedAvatarIcons.Add(id);
        Save();
    }
}
