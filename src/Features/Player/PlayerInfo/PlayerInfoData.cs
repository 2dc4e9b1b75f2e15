namespace Brimvale.Features.PlayerInfo;

public sealed class PlayerInfoData : BaseData
{
    internal const string DefaultName = "Player";

    public string PlayerName = DefaultName;
    public string? EquippedAvatarIconId;
    public List<string> UnlockedAvatarIcons = [];

    /// <summary>The other device's choices hold, unless it has made none: a new device must not erase the name.</summary>
    public override void MergeWith(BaseData data)
    {
        var other = (PlayerInfoData)data;
        var isOtherUnnamed = other.PlayerName == DefaultName && PlayerName != DefaultName;
        if (!isOtherUnnamed) PlayerName = other.PlayerName;
        if (!string.IsNullOrEmpty(other.EquippedAvatarIconId) && (!isOtherUnnamed || string.IsNullOrEmpty(EquippedAvatarIconId)))
            EquippedAvatarIconId = other.EquippedAvatarIconId;
        UnlockedAvatarIcons = [.. UnlockedAvatarIcons.Union(other.UnlockedAvatarIcons)];
    }
}
