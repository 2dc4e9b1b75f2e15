using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Fenna;

/// <summary>The balls in an ent's crown, as many as it will drop and has room for.</summary>
public sealed class DruidCherryTreeVisualsBehaviour : UnitFeedback
{
    const float GrowSeconds = 0.25f;

    /// <summary>The ent has risen by then.</summary>
    const float GrowDelay = 0.35f;

    List<SceneObject> _ballsPlaceHolders = [];

    public void InitializeAmountOfBallsOnTree(int amount)
    {
        // Each ent begins at another twig; no dice, since the rules must not depend on the picture.
        for (var i = 0; i < Math.Min(amount, _ballsPlaceHolders.Count); i++)
        {
            var ball = _ballsPlaceHolders[(i + Unit.SpawnPointIndex) % _ballsPlaceHolders.Count];
            ball.SetActive(true);
            ball.Transform.LocalScale = Vector2.Zero;
            ball.Transform.ScaleTo(1, GrowSeconds).Eased(Ease.EaseOutBack).After(GrowDelay);
        }
    }

    protected override void Listen() => Attackable.OnDeath += _ => _ballsPlaceHolders.ForEach(ball => ball.SetActive(false));
}
