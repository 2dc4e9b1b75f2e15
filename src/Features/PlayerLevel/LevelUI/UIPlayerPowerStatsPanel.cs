/*
 * Each time the panel starts to show, it writes the current blue star multiplier, then the
 * equipped hero's picture and three pairs of stats. Both numbers of a pair come from
 * PlayerPowerService.GetStats with pets counted, so the blue stars are the only difference between
 * them. Construct has to supply the services before OnShowStart runs.
 */
using Brimvale.Common.Campaign;
using Brimvale.Common.Customization;
using Brimvale.Common.Heroes;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Interface;
using Brimvale.Features.Power;
using Brimvale.UI.Panels;

namespace Brimvale.UI.PlayerLevel;

/// <summary>The equipped hero's attack, health and defence without and with the blue stars.</summary>
public sealed class UIPlayerPowerStatsPanel : UIPanel, IUIPlayerPowerStatsPanel
{
    Text _multiplyText;
    UIBlueStarPowerStatsWidget _attackStat, _healthStat, _defenseStat;
    Image _heroImg;
    IBlueStarsPowerService _power;
    IMainChapterService _chapters;
    PlayerPowerService _heroPower;
    ICustomizationService _cosmetics;

    void Construct(IBlueStarsPowerService power, IMainChapterService chapters, PlayerPowerService heroPower,
        ICustomizationService cosmetics) =>
        (_power, _chapters, _heroPower, _cosmetics) = (power, chapters, heroPower, cosmetics);

    public override void OnShowStart()
    {
        _multiplyText.Value = "x" + PowerText.Of(_power.GetCurrentPowerMultiply());
        // With no equipped hero the multiplier is already up to date, but the picture and stats
        // keep what they held before.
        if (_chapters.GetEquippedHeroDefinition() is not { } hero) return;

        _heroImg.Sprite = AvatarOf(hero)?.Icon ?? hero.GetPreviewImage();
        var plain = _heroPower.GetStats(hero, withBlueStars: false, withPets: true);
        var boosted = _heroPower.GetStats(hero, withBlueStars: true, withPets: true);
        foreach (var (widget, stat) in new[] { (_attackStat, SA.Attack), (_healthStat, SA.Health), (_defenseStat, SA.Defense) })
        {
            widget.SetStats(NumberFormatter.Format(plain[stat]), NumberFormatter.Format(boosted[stat]));
        }
    }

    /// <summary>
    /// A hero unlocked by default takes the first avatar that is unlocked initially. Other heroes,
    /// and a default one when no such avatar exists, take the avatar whose unlock hero has the same
    /// definition id. Null means neither was found, and the caller then falls back to the preview
    /// image.
    /// </summary>
    IPlayerAvatarDefinition? AvatarOf(IHeroDefinition hero)
    {
        var avatars = _cosmetics.Avatars.Select(item => item.Definition).ToList();
        var first = avatars.Find(face => face.UnlockCondition == CustomizationUnlockCondition.UnlockedInitially);
        return (hero.IsUnlockedByDefault() ? first : null) ?? avatars.Find(face =>
            face.UnlockCondition == CustomizationUnlockCondition.HeroUnlock
            && face.UnlockHeroDefinition?.GetDefinitionId() == hero.GetDefinitionId());
    }
}
