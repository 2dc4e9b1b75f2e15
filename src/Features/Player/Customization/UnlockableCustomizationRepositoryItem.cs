namespace Brimvale.Features.Customization;

/// <summary>The saved flags of one cosmetic. It outlives its entry, which every load replaces.</summary>
public sealed class UnlockableCustomizationRepositoryItem(string definitionId, CustomizationRepository repository)
{
    // The store may deliver before the save is there.
    bool _wasUnlockedBeforeLoad;

    public string DefinitionId => definitionId;

    /// <summary>None until the save has been loaded.</summary>
    public UnlockableCustomizationItemData? Data { get; private set; }

    public bool IsUnlocked => Data is { IsUnlocked: true };
    public bool IsNew => Data is { HasBeenSeen: false };

    public void SetUnlocked(bool unlocked)
    {
        if (Data == null) _wasUnlockedBeforeLoad = unlocked;
        else Set(ref Data.IsUnlocked, unlocked);
    }

    public void SetIsNew(bool isNew)
    {
        if (Data != null) Set(ref Data.HasBeenSeen, !isNew);
    }

    public void SetNewData(UnlockableCustomizationItemData data)
    {
        Data = data;
        if (_wasUnlockedBeforeLoad) SetUnlocked(true);
        _wasUnlockedBeforeLoad = false;
    }

    void Set(ref bool flag, bool value)
    {
        if (flag == value) return;
        flag = value;
        repository.Save();
    }
}
