using System.Collections;

namespace Brimvale.Features.Battle.Units;

/// <summary>A heal in each turn; the stacks only say for how many turns.</summary>
public class HealRegenStatusEffectParameters(int stackCount, BigFloat healPerStack) : StatusEffectParameters(stackCount)
{
    public BigFloat HealPerStack = healPerStack;
}

/// <summary>Heals its carrier in each of its turns. Takes <see cref="HealRegenStatusEffectParameters"/>.</summary>
public class HealRegenEffectBehaviour : StatusEffectBehaviour
{
    const float PauseBefore = 0.1f;
    const float PauseAfter = 0.15f;

    string? _healSound;

    public override IEnumerator PerformTurnEffect()
    {
        yield return Wait.Seconds(PauseBefore);
        if (IsStopped) yield break;

        Target.AddHealth(((HealRegenStatusEffectParameters)effectParameters).HealPerStack, showText: true, applyHealthEfficiency: true);
        if (_healSound != null) _audioService.PlaySfx(_healSound);
        PlayEffect(ApplyEffect);
        yield return Wait.Seconds(PauseAfter);
    }
}
