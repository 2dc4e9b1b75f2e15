using Brimvale.Common.Customization;

namespace Brimvale.Features.Customization;

/// <summary>The cosmetics of one kind, and which of them is worn.</summary>
/// <param name="kind">Its name in the log.</param>
sealed class CustomizationShelf<T>(string kind, List<T> items, Func<string> getEquippedId, Action<string> setEquippedId, ILog log)
    where T : BaseCustomizationItem
{
    public event Action? OnEquippedChanged;

    public List<T> Items => items;
    public T Default => items.First(item => item.BaseDefinition.IsDefaultEquipped);

    /// <summary>A saved id that this build doesn't know stays in the save, and the default is worn meanwhile.</summary>
    public T Equipped { get => field ??= Default; private set; }

    public T FindOrDefault(string id) => items.Find(item => item.BaseDefinition.GetDefinitionId() == id) ?? Default;

    public void Equip(ICustomizationItem item)
    {
        ArgumentNullException.ThrowIfNull(item);
        if (!item.IsUnlocked)
        {
            log.Error($"Can't equip a locked {kind}");
            return;
        }
        setEquippedId(item.BaseDefinition.GetDefinitionId());
        Settle();
    }

    /// <summary>Puts on what the save names.</summary>
    public void Settle()
    {
        if (getEquippedId() == "") setEquippedId(Default.BaseDefinition.GetDefinitionId());
        Equipped = FindOrDefault(getEquippedId());
        OnEquippedChanged?.Invoke();
    }

    public void SetAllUnlocked(bool unlocked)
    {
        foreach (var item in items)
        {
            item.SetUnlocked(unlocked || item.IsFree);
            item.SetIsNew(!item.IsFree);
        }
        Equip(items.First(item => item.IsUnlocked));
    }

    public void UnlockRandom(IRandom random)
    {
        if (items.FindAll(item => !item.IsUnlocked) is { Count: > 0 } locked) random.Pick(locked).SetUnlocked(true);
    }
}
