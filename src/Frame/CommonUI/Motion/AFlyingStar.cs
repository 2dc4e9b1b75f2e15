using Brimvale.Engine.Effects;

namespace Brimvale.UI.Widgets;

/// <summary>An icon of a <see cref="StarBurst"/>, which uses it again as soon as its object is off.</summary>
public abstract class AFlyingStar : Component
{
    SceneObject _icon;
    List<ParticleEmitter> _trails = [];

    public virtual void ShowIcon()
    {
        _icon.SetActive(true);
        _trails.ForEach(trail => trail.Play());
    }

    /// <summary>Its object stays on until the trails have faded.</summary>
    public void HideIcon()
    {
        _icon.SetActive(false);
        _trails.ForEach(trail => trail.Stop());
        World.Tweens.Call(_trails.Max(trail => trail.Life.Y), () => Object.SetActive(false)).InRealTime().BoundTo(this);
    }
}

public sealed class BlueStarIcon : AFlyingStar;
