namespace Brimvale.Features.Battle.HeroKits.Cass;

/// <summary>One chamber of the magazine: its bullet pops in, and leaves a flash when it is fired.</summary>
public sealed class CowboyChamber : Component
{
    const float PopSeconds = 0.2f;

    Transform _bullet;
    UIUtil_FadeOnEvent _flash;

    public bool IsLoaded { get; private set; }

    public void Load(float delay)
    {
        IsLoaded = true;
        _bullet.ScaleTo(1, PopSeconds).Eased(Ease.EaseOutBack).After(delay);
    }

    public void Empty()
    {
        if (!IsLoaded) return;

        IsLoaded = false;
        _bullet.KillTweens();
        _bullet.LocalScale = Vector2.Zero;
        _flash.INVOKE();
    }
}
