using System.Collections;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Woodie;

/// <summary>What Woodie's two skills do with the bow.</summary>
static class Bow
{
    /// <summary>Plays the clip up to its release, while the arrow grows on the string.</summary>
    public static IEnumerator Draw(UnitBehaviour archer, UnitClip clip, Transform? arrow, bool isBonusAction = false)
    {
        archer.Animation.PlayToIdleAnimation(clip, isBonusAction, out var seconds, out _);
        arrow?.KillTweens();
        arrow?.Object.SetActive(true);
        arrow?.LocalScale = Vector2.Zero;
        arrow?.ScaleTo(1, seconds).Eased(Ease.EaseOutBack);
        yield return Wait.Seconds(seconds);
        arrow?.Object.SetActive(false);
    }
}
