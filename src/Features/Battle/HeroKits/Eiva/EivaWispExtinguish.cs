using Brimvale.Engine.Animation;

namespace Brimvale.Features.Battle.HeroKits.Eiva;

/// <summary>A wisp is lit until it has fired, and then a sleeping drop until it is lit again.</summary>
public sealed class EivaWispExtinguish : Component
{
    const float GlowSeconds = 0.75f;

    Character _character;

    /// <summary>The glow around it.</summary>
    Transform _wispParticles;

    string _activeDrawing;
    string _extinguishedDrawing;

    public bool IsLit { get; private set; } = true;

    public void ExtinguishWisp() => Show(isLit: false);

    public void LightUpWisp() => Show(isLit: true);

    void Show(bool isLit)
    {
        if (IsLit == isLit) return;

        IsLit = isLit;
        _character.Drawing = isLit ? _activeDrawing : _extinguishedDrawing;
        _wispParticles.KillTweens();
        _wispParticles.ScaleTo(isLit ? 1 : 0, GlowSeconds).Eased(Ease.EaseOutQuad);
    }
}
