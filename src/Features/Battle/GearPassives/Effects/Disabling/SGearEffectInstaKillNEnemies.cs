/*
 * Draws random victims from a list of living opponents without the bosses, and shows a text and a
 * cue on each before it dies.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>Kills so many opponents, at least one, chosen by chance among those who are no boss.</summary>
public sealed class SGearEffectInstaKillNEnemies : SGearPassiveEffectBase
{
    const float TextHeight = 2;

    static readonly Color TextColor = new(1, 0, 0, 1);

    IWorldTextPopupsService _texts;
    ILocalizationService _localization;
    BattleTranslationsContainer _translations;

    void Construct(IWorldTextPopupsService texts, ILocalizationService localization, BattleTranslationsContainer translations) =>
        (_texts, _localization, _translations) = (texts, localization, translations);

    protected override void Execute()
    {
        var candidates = Opponents.FindAll(opponent => !opponent.IsBoss);
        var text = _localization.GetTranslation(_translations.InstantKillTemplate);
        // A missing or zero count becomes 1, and too large a one ends with the list: 3 with two
        // candidates makes two draws.
        for (var left = Math.Max((int)Value(Keys.InstaKillTargetsCount), 1); left > 0 && candidates.Count > 0; left--)
        {
            var victim = World.Random.Pick(candidates);
            candidates.Remove(victim);
            // The list dates from before the first kill, and a death may bring down others; such a
            // pick still uses up one of the count.
            if (!AttackableBehaviour.IsAlive(victim)) continue;

            _texts.ShowText(text, victim.Above(TextHeight), TextColor, victim.GetUnitId());
            Feedback.PlayOn(victim, GearCues.Reap);
            victim.Die(shouldApplyDeathEffects: true);
        }
    }
}
