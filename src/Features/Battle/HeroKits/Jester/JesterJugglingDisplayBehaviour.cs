using Brimvale.Engine.Drawing;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Jester;

/// <summary>The pips over Jester: one for each throw made, and a star when juggling comes next.</summary>
public sealed class JesterJugglingDisplayBehaviour : UnitFeedback
{
    const int EnhancedIndex = 2;
    const float DimAlpha = 0.33f;
    const float FadeSeconds = 0.2f;
    const float PopSeconds = 0.15f;
    const float PopScale = 1.6f;

    List<SpriteRenderer> _counterDisplaysNormal = [];

    /// <summary>The row for a cycle of two throws and the act.</summary>
    List<SpriteRenderer> _counterDisplaysEhnanced = [];

    Stat[] _cycle = [];

    /// <summary>The row that is shown.</summary>
    public IReadOnlyList<SpriteRenderer> Pips => Unit.JugglingIndex() == EnhancedIndex ? _counterDisplaysEhnanced : _counterDisplaysNormal;

    // It follows the stats themselves, so it is right after a card, a counter-attack and a resumed battle too.
    protected override void Listen()
    {
        _cycle = [Unit.Stats.GetStat(SA.JesterTurnCounter), Unit.Stats.GetStat(SA.JesterJugglingAttackIndex)];
        foreach (var stat in _cycle) stat.OnValueChanged += Refresh;
        Refresh(0);
    }

    protected override void OnDestroyed()
    {
        foreach (var stat in _cycle) stat.OnValueChanged -= Refresh;
    }

    void Refresh(BigFloat changed)
    {
        var pips = Pips;
        foreach (var pip in _counterDisplaysNormal.Concat(_counterDisplaysEhnanced)) pip.Object.SetActive(pips.Contains(pip));

        var lit = Unit.IsJugglingDue() ? pips.Count : Math.Min(Unit.TurnCounter(), pips.Count - 1);
        for (var i = 0; i < pips.Count; i++) Fade(pips[i], i < lit ? 1 : DimAlpha);
    }

    void Fade(SpriteRenderer pip, float alpha)
    {
        World.Tweens.Kill(pip, complete: true);
        var fade = World.Tweens.To(() => pip.Alpha, value => pip.Alpha = value, alpha, FadeSeconds).BoundTo(pip);
        if (pip.Alpha <= alpha)
        {
            fade.After(FadeSeconds);
            return;
        }

        World.Tweens.Sequence()
            .Then(pip.Transform.ScaleTo(PopScale, PopSeconds).Eased(Ease.EaseOutBack))
            .Then(pip.Transform.ScaleTo(1, PopSeconds).Eased(Ease.EaseInBack))
            .BoundTo(pip);
    }
}
