/*
 * Resolves one blow of the combo: first the chance of sand, then the damage. The turn's routines
 * call HitTargetAndTryChargeTailAttack for each blow and share Target with it. Stacks are counted
 * at once, while the clod that shows them flies in a routine of its own and does not hold up the
 * combo.
 */
using System.Collections;
using Brimvale.Common.Localization;
using Brimvale.Common.WorldTextPopups;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Rickie;

// One hit of the combo, and the sand that it may gather.
public sealed partial class RickieAutoAttack
{
    const float DeflectTextHeight = 1.3f;
    const float GatherSeconds = 0.15f;
    const float GatheredSandSize = 0.6f;

    /// <summary>A hit of the combo, in attacks.</summary>
    float _sableDamageMultiplier = 1.5f;

    RickieFlyingSand _flyingSand;
    string? _attackEffect;
    string _collectEffect;
    string? _collectSfx;

    DamageInstance.Factory _damageInstanceFactory;
    IWorldTextPopupsService _texts;
    ILocalizationService _localization;
    BattleTranslationsContainer _words;

    void Construct(DamageInstance.Factory damage, IWorldTextPopupsService texts, ILocalizationService localization,
        BattleTranslationsContainer words)
    {
        (_damageInstanceFactory, _texts) = (damage, texts);
        (_localization, _words) = (localization, words);
    }

    void HitTargetAndTryChargeTailAttack()
    {
        // Sand is rolled for without asking whether the target still lives; only HitTarget asks
        // that.
        TryToChargeSandStackAmount();
        HitTarget();
    }

    void TryToChargeSandStackAmount()
    {
        if (!World.Random.RollChance(Unit.GetStat(SA.RickieChargeSandStackChance))) return;

        _sandStacksBehaviour.AddStacks(Unit.GetRoundedStat(SA.RickieChargeSandStackAmount));
        Unit.FlashCards(SA.RickieChargeSandStackChance);
        Unit.FlashCards(SA.RickieChargeSandStackAmount);
        // The clod needs a place to start from, so without a target the stacks are gained with no
        // flight.
        if (Target != null) StartRoutine(SpawnStandStackFX(Target.Transform.Position + Vector2.UnitY));
    }

    IEnumerator SpawnStandStackFX(Vector2 start)
    {
        // The curve bends nine tenths of the way to the jug and one unit up, so the clod drops in
        // from above: from (4, 1) to a jug at (0, 1) it bends towards (0.4, 2).
        var end = _sandJugController.GetProjectileSpawnPosition();
        yield return _flyingSand.Fly(start, Vector2.Lerp(start, end, 0.9f) + Vector2.UnitY, end, GatherSeconds, GatheredSandSize);

        _audio.PlaySfx(_collectSfx);
        World.Effects.Play(_collectEffect, end);
        _sandJugController.JugAnimation.PlayCollectSandStackAnimation();
    }

    void HitTarget()
    {
        // Asked at every blow, since an earlier one may have killed the target.
        if (Target is not { } target || !AttackableBehaviour.IsAlive(target)) return;

        // Comes before GetAttack is read, so that a change it makes to his attack can count in
        // this very hit. PerformAttack takes the modifier off after the combo.
        _sandsOfFuryBehaviour.TryToProcessSandsOfFurySkill();
        var hit = _damageInstanceFactory.Create(Owner, target, Unit.GetAttack() * _sableDamageMultiplier, DamageTags.NormalDamageTag);
        hit.ImpactEffect = _attackEffect;
        // A deflected hit only swaps its two ends. The amount was already set from Rickie's
        // attack: with 100 attack and a multiplier of 1.5, a hit of 150 goes back at him. The swap
        // must come before ResolveDamage.
        if (World.Random.RollPercent(target.GetStat(SA.ChanceToDeflectAutoAttack)))
        {
            var word = _localization.GetTranslation(_words.DeflectTemplate);
            _texts.ShowText(word, target.Above(DeflectTextHeight), BattleColors.Notice, "default");
            (hit.Source, hit.Target) = (target, Owner);
        }

        hit.ResolveDamage();
    }
}
