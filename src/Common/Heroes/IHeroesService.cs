using System.Diagnostics.CodeAnalysis;
using Brimvale.Common.Data;

namespace Brimvale.Common.Heroes;

/// <summary>The heroes and what the player has of them. A hero's id is that of its definition.</summary>
public interface IHeroesService : IRepositoryContainer
{
    event Action<IHeroServiceItem>? OnHeroUnlocked;

    /// <summary>Raised for a level that was bought, not for one that was set.</summary>
    event Action<IHeroServiceItem>? OnHeroLeveledUp;

    event Action<IHeroServiceItem, IHeroPerkServiceItem>? OnPerkAcquired;
    event Action<IHeroServiceItem, IHeroTreePerkServiceItem>? OnHeroTreePerkUnlocked;
    event Action? OnHeroBonusPerkChanged;

    int HeroesCount { get; }
    int UnlockedHeroesCount { get; }

    IReadOnlyList<IHeroDefinition> GetHeroDefinitions();
    IHeroDefinition? GetHeroDefinition(string heroId);

    /// <summary>Empty until the saves are loaded.</summary>
    IReadOnlyList<IHeroServiceItem> GetHeroServiceItems();

    /// <summary>An unknown hero is logged as an error.</summary>
    IHeroServiceItem? GetHeroServiceItem(string heroId);

    bool IsHeroUnlocked(string heroId);
    void UnlockHero(string heroId);

    /// <summary>The first locked hero that can be had without real money.</summary>
    bool TryGetHeroBeingUnlocked([NotNullWhen(true)] out IHeroServiceItem? item);

    int GetMaxHeroLevel();
    void NotifyPerkAcquired(IHeroServiceItem hero, IHeroPerkServiceItem perk);
    void NotifyHeroTreePerkUnlocked(IHeroServiceItem hero, IHeroTreePerkServiceItem treePerk);
}
