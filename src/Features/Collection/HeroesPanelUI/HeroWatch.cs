/*
 * Bundles the events of several heroes, the roster and the token balance into one callback without
 * arguments. It subscribes in the constructor and does not call back there, so the owner has to
 * draw its first state itself.
 */
using Brimvale.Common.Heroes;

namespace Brimvale.UI.HeroesPanel;

/// <summary>Calls back, until it is disposed, whenever something changes that decides what some heroes are or can buy.</summary>
public sealed class HeroWatch : IDisposable
{
    readonly IHeroServiceItem[] _watched;
    readonly IHeroesService _heroes;
    readonly IHeroTokensService _tokens;
    readonly Action _onChanged;

    public HeroWatch(IEnumerable<IHeroServiceItem> watched, IHeroesService heroes, IHeroTokensService tokens, Action onChanged)
    {
        (_watched, _heroes, _tokens, _onChanged) = ([.. watched], heroes, tokens, onChanged);
        heroes.OnHeroUnlocked += OnUnlocked;
        tokens.OnAmountChanged += OnTokensChanged;
        foreach (var hero in _watched)
        {
            hero.OnHeroLevelChanged += Raise;
            hero.OnCardsAmountChanged += Raise;
            hero.OnHeroPerkChanged += Raise;
            hero.OnCanOnlyBePurchasedInDollarsChanged += Raise;
        }
    }

    public void Dispose()
    {
        _heroes.OnHeroUnlocked -= OnUnlocked;
        _tokens.OnAmountChanged -= OnTokensChanged;
        foreach (var hero in _watched)
        {
            hero.OnHeroLevelChanged -= Raise;
            hero.OnCardsAmountChanged -= Raise;
            hero.OnHeroPerkChanged -= Raise;
            hero.OnCanOnlyBePurchasedInDollarsChanged -= Raise;
        }
    }

    void Raise() => _onChanged();
    /// <summary>
    /// Comes for any hero who is unlocked, not only for the watched ones.
    /// </summary>
    void OnUnlocked(IHeroServiceItem hero) => Raise();
    void OnTokensChanged(int change) => Raise();
}
