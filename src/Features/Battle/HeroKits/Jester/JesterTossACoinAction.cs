/*
 * Rolls for an attack bonus when a wave or sub-wave starts and takes it away when one ends. Both
 * handlers are attached while the passive is enabled, and ModifierSource ties the bonus to its
 * removal.
 */
using Brimvale.Common.Audio;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Jester;

/// <summary>Jester greets each group of enemies with a coin: heads raises his attack until they are gone.</summary>
public sealed class JesterTossACoinAction : UnitPassive
{
    const string ModifierSource = "Jester Toss a Coin";

    string _headsEffect;
    string _tailsEffect;
    string? _tossSound;

    IAudioService _audio;

    void Construct(IAudioService audio) => _audio = audio;

    protected override void OnEnabled()
    {
        _inGameEventsContainer.OnWaveOrSubWaveStart += OnStartWave;
        _inGameEventsContainer.OnWaveOrSubWaveEnd += OnEndWave;
    }

    protected override void OnDisabled()
    {
        _inGameEventsContainer.OnWaveOrSubWaveStart -= OnStartWave;
        _inGameEventsContainer.OnWaveOrSubWaveEnd -= OnEndWave;
    }

    void OnStartWave()
    {
        var chance = _unit.RoundedUp(SA.JesterTossACoinChance);
        // Chances are rounded up, so 0.2 counts as 1 and is rolled; at zero or below there is no
        // toss, effect or sound.
        if (chance < 1) return;

        var isHeads = World.Random.RollPercent(chance);
        Attackable.PlayEffect(isHeads ? _headsEffect : _tailsEffect);
        _audio.PlaySfx(_tossSound);
        if (!isHeads) return;

        _unit.Stats.AddModifier(SA.Attack, _unit.GetStat(SA.JesterTossACoinBoostAmount), StatModType.PercentAdd, ModifierSource);
        FlashCards(SA.JesterTossACoinBoostAmount);
    }

    /// <summary>
    /// After tails there is simply nothing under this source to remove.
    /// </summary>
    void OnEndWave() => _unit.Stats.RemoveAllModifiersFromSource(SA.Attack, ModifierSource);
}
