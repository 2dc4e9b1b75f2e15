/*
 * Holds the saved state of the cosmetics: a list of entries for each kind, and the id of the one
 * worn. MergeWith joins a second copy into this one, matching entries by DefinitionId.
 */
namespace Brimvale.Features.Customization;

public sealed class CustomizationData : BaseData
{
    public List<UnlockableCustomizationItemData> AvatarItems = [];
    public string EquippedAvatarId = "";
    public List<UnlockableCustomizationItemData> FrameItems = [];
    public string EquippedFrameId = "";
    public List<UnlockableCustomizationItemData> BallsSkinItems = [];
    public string EquippedBallsSkinId = "";

    /// <summary>The player owns what either copy owns, and keeps wearing what this one wears.</summary>
    public override void MergeWith(BaseData data)
    {
        // Data of another type, or null, changes nothing.
        if (data is not CustomizationData other) return;
        Merge(AvatarItems, other.AvatarItems);
        Merge(FrameItems, other.FrameItems);
        Merge(BallsSkinItems, other.BallsSkinItems);
        if (EquippedAvatarId == "") EquippedAvatarId = other.EquippedAvatarId;
        if (EquippedFrameId == "") EquippedFrameId = other.EquippedFrameId;
        if (EquippedBallsSkinId == "") EquippedBallsSkinId = other.EquippedBallsSkinId;
    }

    static void Merge(List<UnlockableCustomizationItemData> mine, List<UnlockableCustomizationItemData> theirs)
    {
        foreach (var entry in theirs)
        {
            // Ownership can only grow: locked here and unlocked there gives unlocked, and the
            // reverse stays unlocked. For a shared entry this copy's guid and HasBeenSeen stay. An
            // entry unknown here is added as the same object, not as a copy.
            if (mine.Find(own => own.DefinitionId == entry.DefinitionId) is { } same) same.IsUnlocked |= entry.IsUnlocked;
            else mine.Add(entry);
        }
    }
}

public sealed class UnlockableCustomizationItemData
{
    public string guid = "";
    public string DefinitionId = "";
    public bool IsUnlocked;
    public bool HasBeenSeen;
}
