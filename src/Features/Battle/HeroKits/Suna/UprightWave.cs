namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>The picture of the wave of fire: it rears up, and stays upright whichever way it rolls.</summary>
public sealed class UprightWave : Component
{
    const float RiseSeconds = 0.15f;

    Transform _crest;

    protected override void OnCreated()
    {
        var size = _crest.LocalScale;
        _crest.LocalScale = size * 0.3f;
        _crest.ScaleTo(size, RiseSeconds).Eased(Ease.EaseOutBack);
    }

    protected override void OnLateUpdate() => Transform.LocalRotation = 0;
}
