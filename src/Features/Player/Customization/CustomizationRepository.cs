/*
 * Gives out one lasting repository item for each cosmetic id and ties it to its entry in the saved
 * data. Items can be asked for before the data has loaded; they are then only listed, and get
 * their entries when the load ends. A later load binds the same items again, so their holders
 * needn't fetch them anew.
 */
namespace Brimvale.Features.Customization;

public sealed class CustomizationRepository(IDataHandler handler, CustomizationData data) : DataRepository<CustomizationData>(handler, data)
{
    readonly List<UnlockableCustomizationRepositoryItem> _avatarItems = [];
    readonly List<UnlockableCustomizationRepositoryItem> _frameItems = [];
    readonly List<UnlockableCustomizationRepositoryItem> _ballsSkinItems = [];

    public string EquippedAvatarId => _data.EquippedAvatarId;
    public string EquippedFrameId => _data.EquippedFrameId;
    public string EquippedBallsSkinId => _data.EquippedBallsSkinId;

    public void SetEquippedAvatarId(string id) => Change(ref _data.EquippedAvatarId, id);
    public void SetEquippedFrameId(string id) => Change(ref _data.EquippedFrameId, id);
    public void SetEquippedBallsSkinId(string id) => Change(ref _data.EquippedBallsSkinId, id);

    public UnlockableCustomizationRepositoryItem GetAvatarItem(string id) => GetOrCreateItem(id, _avatarItems, _data.AvatarItems);
    public UnlockableCustomizationRepositoryItem GetFrameItem(string id) => GetOrCreateItem(id, _frameItems, _data.FrameItems);
    public UnlockableCustomizationRepositoryItem GetBallsSkinItem(string id) => GetOrCreateItem(id, _ballsSkinItems, _data.BallsSkinItems);

    /// <summary>
    /// Without a save the items need entries just as much, and binding creates the missing ones.
    /// </summary>
    protected override void OnDataNotFound() => OnDataFound();

    protected override void OnDataFound()
    {
        _avatarItems.ForEach(item => Bind(item, _data.AvatarItems));
        _frameItems.ForEach(item => Bind(item, _data.FrameItems));
        _ballsSkinItems.ForEach(item => Bind(item, _data.BallsSkinItems));
    }

    UnlockableCustomizationRepositoryItem GetOrCreateItem(
        string id, List<UnlockableCustomizationRepositoryItem> items, List<UnlockableCustomizationItemData> entries)
    {
        if (items.Find(known => known.DefinitionId == id) is { } item) return item;
        items.Add(item = new(id, this));
        // Before the load the item stays unbound until OnDataFound. Binding it now would create
        // and save an entry before the stored ones are known.
        if (IsLoaded()) Bind(item, entries);
        return item;
    }

    void Bind(UnlockableCustomizationRepositoryItem item, List<UnlockableCustomizationItemData> entries) =>
        item.SetNewData(GetOrCreateItemData(item.DefinitionId, entries));

    UnlockableCustomizationItemData GetOrCreateItemData(string id, List<UnlockableCustomizationItemData> entries)
    {
        if (entries.Find(saved => saved.DefinitionId == id) is { } entry) return entry;
        // A cosmetic that the save doesn't know yet starts as locked and not seen. It is saved at
        // once, so its new guid is kept and the next search finds this entry.
        entries.Add(entry = new() { guid = Guid.NewGuid().ToString(), DefinitionId = id });
        Save();
        return entry;
    }
}
