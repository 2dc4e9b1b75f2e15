using Brimvale.Common.Players;

namespace Brimvale.Features.PlayerInfo;

public sealed class PlayerInfoData : BaseData
{
    public string PlayerName = IPlayerInfoService.DefaultName;
    public string? EquippedAvatarIconId;
    public List<string> UnlockedAvatarIcons = [];

    /// <summary>The other device's choices hold, unless it has made none: a new device must not erase the name.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (PlayerInfoData)data;
        var isOtherUnnamed = other.PlayerName == IPlayerInfoService.DefaultName && PlayerName != IPlayerInfoService.DefaultName;
        if (!isOtherUnnamed) PlayerName = other.PlayerName;
        if (!string.IsNullOrEmpty(other.EquippedAvatarIconId) && (!isOtherUnnamed || string.IsNullOrEmpty(EquippedAvatarIconId)))
            EquippedAvatarIconId = other.EquippedAvatarIconId;
        UnlockedAvatarIcons = [.. UnlockedAvatarIcons.Union(other.UnlockedAvatarIcons)];
    }
}
