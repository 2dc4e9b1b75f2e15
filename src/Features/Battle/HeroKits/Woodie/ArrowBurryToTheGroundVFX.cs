namespace Brimvale.Features.Battle.HeroKits.Woodie;

/// <summary>Turns a fallen arrow into a seedling that stands in the ground.</summary>
public sealed class ArrowBurryToTheGroundVFX : Component
{
    const float SproutSeconds = 0.15f;

    /// <summary>An inactive object of the template.</summary>
    public SceneObject ArrowHitSprite;

    SceneObject _flyingSprite;

    /// <param name="seconds">After which it has wilted away.</param>
    public void BurryArrowToTheGround(float seconds)
    {
        _flyingSprite.SetActive(false);
        ArrowHitSprite.SetActive(true);
        Transform.LocalRotation = 0;
        Transform.LocalScale = new Vector2(1, 0.4f);
        Transform.ScaleTo(1, SproutSeconds).Eased(Ease.EaseOutBack);
        Transform.ScaleTo(0, SproutSeconds).After(seconds - SproutSeconds).Eased(Ease.EaseInBack);
    }
}
