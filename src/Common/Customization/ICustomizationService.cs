using Brimvale.Common.Players;

namespace Brimvale.Common.Customization;

/// <summary>The player's faces, frames and boards. One of each kind is always worn; what is locked can't be put on.</summary>
public interface ICustomizationService
{
    /// <summary>Like the next two, also raised whenever the save has been loaded.</summary>
    event Action? OnEquippedAvatarChanged;

    event Action? OnEquippedFrameChanged;
    event Action? OnEquippedBallsSkinChanged;

    /// <summary>An item was unlocked or locked. After a merge of saves it is raised for every item, so ask the item.</summary>
    event Action<ICustomizationItem>? OnItemUnlocked;

    /// <summary>An item's <see cref="ICustomizationItem.IsNew"/> may have changed.</summary>
    event Action<ICustomizationItem>? OnItemSeen;

    IReadOnlyList<IPlayerAvatarItem> Avatars { get; }
    IReadOnlyList<IPlayerFrameItem> Frames { get; }
    IReadOnlyList<IBallsSkinItem> BallsSkins { get; }
    IPlayerAvatarItem EquippedAvatar { get; }
    IPlayerFrameItem EquippedFrame { get; }
    IBallsSkinItem EquippedBallsSkin { get; }

    /// <summary>The faces, the frames, then the boards.</summary>
    IEnumerable<ICustomizationItem> AllItems { get; }

    void EquipAvatar(IPlayerAvatarItem avatarItem);
    void EquipFrame(IPlayerFrameItem frameItem);
    void EquipBallsSkin(IBallsSkinItem skin);

    /// <summary>By its own id or the one that it has among the profile's icons.</summary>
    void UnlockAvatarById(string avatarID);

    /// <summary>An unknown id, as another player's profile may bring one, gives the default.</summary>
    IPlayerAvatarDefinition GetAvatarDefinitionById(string id);

    IPlayerFrameDefinition GetFrameDefinitionById(string id);
    IPlayerAvatarDefinition GetDefaultAvatarDefinition();
    IPlayerFrameDefinition GetDefaultFrameDefinition();
    IBallsSkinDefinition GetDefaultSkinDefinition();

    /// <summary>Any of them, also locked and hidden ones.</summary>
    IPlayerAvatarDefinition GetRandomAvatarDefinition();

    IPlayerFrameDefinition GetRandomFrameDefinition();
    IPlayerCustomizationInfo GetPlayerCustomizationInfo();
    bool HasNewItems();

    /// <summary>The level, as the player sees it, from which the wardrobe shows the boards.</summary>
    int GetSkinsUnlockLevel();
}

/// <summary>For those who give cosmetics away: rewards, and the checks of the player's progress.</summary>
public interface ICustomizationUnlockTarget
{
    void UnlockItem(ICustomizationItem? lockedItem);
}
