using System.Collections;
using Brimvale.Common.Heroes;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Common.RewardsDisplay;

/// <summary>Shows in turn every hero whom a reward of chance could still bring.</summary>
public abstract class ACyclingHeroRewardDisplay : UIRewardDisplayItemBase
{
    const float SecondsPerHero = 0.5f;

    protected Image heroImage;

    IHeroesService _heroes;
    Routine? _cycleRandomHeroSprites;

    IEnumerable<IHeroServiceItem> Candidates =>
        _heroes.GetHeroServiceItems().Where(hero => !hero.IsUnlocked() && !hero.CanOnlyBePurchasedWithDollars());

    void Construct(IHeroesService heroes) => _heroes = heroes;

    public bool IsHeroesAvailable() => Candidates.Any();

    protected override void OnEnabled()
    {
        _cycleRandomHeroSprites?.Stop();
        _cycleRandomHeroSprites = StartRoutine(CycleRandomHeroSprites());
    }

    // A hero never becomes locked again, so with the last candidate the show ends.
    IEnumerator CycleRandomHeroSprites()
    {
        while (Candidates.ToList() is { Count: > 0 } candidates)
        {
            foreach (var hero in candidates)
            {
                heroImage.Sprite = hero.GetDefinition().GetPreviewIcon();
                yield return Wait.RealSeconds(SecondsPerHero);
            }
        }
    }
}
