/*
 * Turns a hit into a killing blow just before it is resolved. While enabled, it listens to
 * OnBeforeDamageInstanceResolved and rewrites the hit in place, so the resolution that follows
 * works with the new damage and flags. It resolves nothing itself.
 */
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Yasuhiro;

/// <summary>Any hit of Yasuhiro's kills an enemy whose health is low enough, unless it is a boss.</summary>
public sealed class SamuraiFinisherTalent : UnitPassive
{
    const float TextHeight = 1.5f;
    static readonly Vector2 TextShift = new(0.25f, 0);

    StringWithTranslation _finisherText = "battle.finisher";
    string? _finisherEffect = "hit-finish";
    string? _finisherSound = "critical";

    IWorldTextPopupsService _texts;
    ILocalizationService _localization;

    void Construct(IWorldTextPopupsService texts, ILocalizationService localization)
    {
        _texts = texts;
        _localization = localization;
    }

    protected override void OnEnabled() => _inGameEventsContainer.OnBeforeDamageInstanceResolved += ProcessFinisher;

    protected override void OnDisabled() => _inGameEventsContainer.OnBeforeDamageInstanceResolved -= ProcessFinisher;

    void ProcessFinisher(DamageInstance hit)
    {
        var target = hit.Target;
        if (hit.Source != Attackable || target.UnitType == _unit.UnitType || _unit.GetStat(SA.SamuraiFinisher) <= 0) return;
        if (target.GetStat(SA.BossStats.HighDamageReduction) > 0) return;
        // Health is taken as it stands before this hit, and the limit itself counts: with 1000
        // maximum health and a stat of 15, a target at 150 is finished and one at 151 is not.
        if (target.GetHealth() > target.GetMaxHealth() * _unit.GetStat(SA.SamuraiFinisherKillEnemyBelowHPPercent) / 100) return;

        // His perk and his card each bring this passive; the blow is announced once.
        var lethal = target.GetHealth() + 1;
        // A hit already rewritten here carries exactly these values, so a second handler stops
        // before it shows the text again.
        if (hit.Damage == lethal && !hit.CanBeBlocked) return;

        hit.Damage = lethal;
        hit.CanMiss = false;
        hit.CanBeBlocked = false;
        // Lethal is only one point above the target's health, so armor must not take anything off
        // it.
        hit.IgnoreArmorPercentage = 100;
        hit.DamageColor = BattleColors.Critical;
        hit.ImpactEffect = _finisherEffect;
        hit.ImpactSound = _finisherSound;
        _texts.ShowText(_localization.GetTranslation(_finisherText), target.Above(TextHeight) + TextShift, BattleColors.Critical,
            "default");
        FlashCards(SA.SamuraiFinisherKillEnemyBelowHPPercent);
    }
}
