/*
 * After a delay in real time, the rewards are punched one by one in list order, again and again,
 * until the list is empty.
 */
using System.Collections;
using System.Numerics;

namespace Brimvale.UI.Guilds;

/// <summary>Lets the rewards in a jar hop, one after the other.</summary>
public sealed class UIJarRewardsBehaviour : Component
{
    float startDelay = 0.5f;
    float yPositionMoveDelta = 36;
    float yPositionMoveDuration = 0.4f;
    List<Transform> rewards = [];

    protected override void OnEnabled() => StartRoutine(Hop());

    protected override void OnDisabled()
    {
        foreach (var reward in rewards) reward.KillTweens();
    }

    IEnumerator Hop()
    {
        yield return Wait.RealSeconds(startDelay);
        // With no rewards the inner loop would never yield, so this check keeps the routine from
        // spinning.
        while (rewards.Count > 0)
        {
            foreach (var reward in rewards)
            {
                // Completing a leftover tween first keeps the next punch from starting at a
                // displaced position.
                reward.KillTweens(complete: true);
                yield return reward.PunchPosition(new Vector2(0, -yPositionMoveDelta), yPositionMoveDuration, vibrato: 1).InRealTime();
            }
        }
    }
}
