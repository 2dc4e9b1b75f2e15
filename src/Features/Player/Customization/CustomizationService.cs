/*
 * Serves the game's cosmetics from three shelves, for avatars, frames and ball skins, and mostly
 * forwards calls to them. The constructor makes one item for each definition of the config, puts
 * it on its shelf and into _items, and passes its events on as OnItemUnlocked and OnItemSeen. The
 * shelves read and write the equipped ids through the repository. When the repository has loaded,
 * the shelves are settled; after a further load the items first tell their listeners about it.
 */
using Brimvale.Common.Cheats;
using Brimvale.Common.Customization;
using Brimvale.Common.Players;

namespace Brimvale.Features.Customization;

public sealed class CustomizationService : ICustomizationService, ICustomizationUnlockTarget, ICustomizationCheatsService, IDisposable
{
    readonly CustomizationConfig _config;
    readonly IRandom _random;
    readonly ILog _log;
    readonly CustomizationShelf<PlayerAvatarItem> _avatars;
    readonly CustomizationShelf<PlayerFrameItem> _frames;
    readonly CustomizationShelf<BallsSkinItem> _ballsSkins;
    /// <summary>
    /// The same objects as on the shelves, for work that spans the kinds, such as HasNewItems and
    /// Dispose.
    /// </summary>
    readonly List<BaseCustomizationItem> _items;
    bool _isInitialized;

    public CustomizationService(CustomizationConfig config, CustomizationRepository repository, PlayerAvatarItem.Factory avatars,
        PlayerFrameItem.Factory frames, BallsSkinItem.Factory skins, IRandom random, ILog log)
    {
        (_config, _random, _log) = (config, random, log);
        // The index becomes the DisplayOrder, so the third avatar of the config gets 2. The
        // equipped id is passed as a function, so the shelf can read the current one after a load
        // instead of keeping an old one.
        _avatars = new("avatar",
            [.. config.AvatarDefinitions.Select((avatar, i) => avatars.Create(avatar, i, repository.GetAvatarItem(avatar.Id)))],
            () => repository.EquippedAvatarId, repository.SetEquippedAvatarId, log);
        _frames = new("frame",
            [.. config.FrameDefinitions.Select((frame, i) => frames.Create(frame, i, repository.GetFrameItem(frame.Id)))],
            () => repository.EquippedFrameId, repository.SetEquippedFrameId, log);
        _ballsSkins = new("skin",
            [.. config.BallsSkinDefinitions.Select((skin, i) => skins.Create(skin, i, repository.GetBallsSkinItem(skin.Id)))],
            () => repository.EquippedBallsSkinId, repository.SetEquippedBallsSkinId, log);
        _items = [.. _avatars.Items, .. _frames.Items, .. _ballsSkins.Items];
        foreach (var item in _items)
        {
            // Each handler holds its own item, since foreach gives it a new variable for every
            // pass. The event is read only when raised, so later subscribers are reached too. It
            // also comes when an item is locked or reloaded, so a listener has to look at
            // IsUnlocked.
            item.OnUnlockedChanged += () => OnItemUnlocked?.Invoke(item);
            item.OnIsNewChanged += () => OnItemSeen?.Invoke(item);
        }
        // Comes last, because the handler uses the shelves and _items, which have to exist if the
        // data is already there.
        repository.WhenLoaded(OnRepositoryLoaded);
    }

    public event Action<ICustomizationItem>? OnItemUnlocked;
    public event Action<ICustomizationItem>? OnItemSeen;

    /// <summary>
    /// The shelf keeps the listeners, so the service has nothing to raise when the equipped avatar
    /// changes. The same goes for the two events below.
    /// </summary>
    public event Action? OnEquippedAvatarChanged
    {
        add => _avatars.OnEquippedChanged += value;
        remove => _avatars.OnEquippedChanged -= value;
    }

    public event Action? OnEquippedFrameChanged
    {
        add => _frames.OnEquippedChanged += value;
        remove => _frames.OnEquippedChanged -= value;
    }

    public event Action? OnEquippedBallsSkinChanged
    {
        add => _ballsSkins.OnEquippedChanged += value;
        remove => _ballsSkins.OnEquippedChanged -= value;
    }

    public IReadOnlyList<IPlayerAvatarItem> Avatars => _avatars.Items;
    public IReadOnlyList<IPlayerFrameItem> Frames => _frames.Items;
    public IReadOnlyList<IBallsSkinItem> BallsSkins => _ballsSkins.Items;
    public IPlayerAvatarItem EquippedAvatar => _avatars.Equipped;
    public IPlayerFrameItem EquippedFrame => _frames.Equipped;
    public IBallsSkinItem EquippedBallsSkin => _ballsSkins.Equipped;
    public IEnumerable<ICustomizationItem> AllItems => _items;

    public void EquipAvatar(IPlayerAvatarItem avatarItem) => _avatars.Equip(avatarItem);
    public void EquipFrame(IPlayerFrameItem frameItem) => _frames.Equip(frameItem);
    public void EquipBallsSkin(IBallsSkinItem skin) => _ballsSkins.Equip(skin);
    public IPlayerAvatarDefinition GetAvatarDefinitionById(string id) => _avatars.FindOrDefault(id).Definition;
    public IPlayerFrameDefinition GetFrameDefinitionById(string id) => _frames.FindOrDefault(id).Definition;
    public IPlayerAvatarDefinition GetDefaultAvatarDefinition() => _avatars.Default.Definition;
    public IPlayerFrameDefinition GetDefaultFrameDefinition() => _frames.Default.Definition;
    public IBallsSkinDefinition GetDefaultSkinDefinition() => _ballsSkins.Default.Definition;
    /// <summary>
    /// Picks from the whole shelf, so the result may be an avatar that the player hasn't unlocked.
    /// </summary>
    public IPlayerAvatarDefinition GetRandomAvatarDefinition() => _random.Pick(_avatars.Items).Definition;
    public IPlayerFrameDefinition GetRandomFrameDefinition() => _random.Pick(_frames.Items).Definition;
    /// <summary>
    /// Locked and free items don't count, as IsNew is false for them.
    /// </summary>
    public bool HasNewItems() => _items.Exists(item => item.IsNew);
    public int GetSkinsUnlockLevel() => _config.SkinPanelUnlockLevel;

    public IPlayerCustomizationInfo GetPlayerCustomizationInfo() =>
        new PlayerCustomizationInfo(EquippedAvatar.Definition, EquippedFrame.Definition);

    /// <summary>
    /// Null, or an item of a foreign type, is passed over without an error. UnlockAvatarById relies
    /// on this when it finds nothing.
    /// </summary>
    public void UnlockItem(ICustomizationItem? lockedItem) => (lockedItem as BaseCustomizationItem)?.SetUnlocked(true);

    public void UnlockAvatarById(string avatarID)
    {
        // An avatar also answers to its OldDefinitionId, so a caller that still holds the old id
        // unlocks the same avatar. If several match, the first in the config's order is taken.
        var avatar = _avatars.Items.Find(item =>
            item.Definition.GetDefinitionId() == avatarID || (avatarID != "" && item.Definition.OldDefinitionId == avatarID));
        if (avatar == null) _log.Error($"Avatar with id {avatarID} not found");
        UnlockItem(avatar);
    }

    public void SetEverythingUnlocked(bool unlocked)
    {
        _avatars.SetAllUnlocked(unlocked);
        _frames.SetAllUnlocked(unlocked);
        _ballsSkins.SetAllUnlocked(unlocked);
    }

    public void UnlockRandomAvatar() => _avatars.UnlockRandom(_random);
    public void UnlockRandomFrame() => _frames.UnlockRandom(_random);

    /// <summary>
    /// Releases the store costs that the items hold.
    /// </summary>
    public void Dispose() => _items.ForEach(item => item.Dispose());

    void OnRepositoryLoaded()
    {
        // On the first load only the shelves are settled. A later one has tied the items to other
        // entries, so whoever shows their state has to be told to read it again.
        if (_isInitialized) _items.ForEach(item => item.UpdateFromData());
        _isInitialized = true;
        _avatars.Settle();
        _frames.Settle();
        _ballsSkins.Settle();
    }
}
