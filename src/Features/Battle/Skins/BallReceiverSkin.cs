using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Skins;

/// <summary>A tub: it rises into the field, fills up, and dips under each catch.</summary>
public class BallReceiverSkin : ABallsReceiverSkin
{
    const float Depth = 2;

    /// <summary>Units by which a catch pushes it down.</summary>
    public float BumpDistance = 0.05f;

    /// <summary>Units a second at which it comes back.</summary>
    public float ReturnSpeed = 0.8f;

    Transform _body;

    /// <summary>The balls that show over the rim, in the order in which they appear.</summary>
    List<SpriteRenderer> _heap;

    /// <summary>Stands on the plate while the count is hidden.</summary>
    SceneObject _emblem;

    float _bump;
    float _swell;

    public override void OnBallCollected() => _bump = BumpDistance;

    public override void SwellNumber() => _swell = 1;

    public override void Fill(int count)
    {
        ShowBallsCount(count);
        for (var i = 0; i < _heap.Count; i++) _heap[i].Enabled = count > i * i;
    }

    public override void SetBallsCountTextActive(bool active)
    {
        base.SetBallsCountTextActive(active);
        _emblem.SetActive(!active);
    }

    public override void Rise()
    {
        Object.SetActive(true);
        Transform.KillTweens();
        Transform.LocalPosition = new Vector2(0, -Depth);
        Transform.MoveLocalTo(Vector2.Zero, 0.3f).Eased(Ease.EaseOutBack).After(0.2f);
    }

    public override void Sink()
    {
        Transform.KillTweens();
        Transform.MoveLocalTo(new Vector2(0, -Depth), 0.2f).Eased(Ease.EaseInQuad).OnComplete(() => Object.SetActive(false));
    }

    public override void Hop()
    {
        Transform.KillTweens(complete: true);
        Transform.JumpTo(Transform.Position, 0.35f, 0.3f);
        SwellNumber();
    }

    protected override void OnLateUpdate()
    {
        _bump = Maths.MoveTowards(_bump, 0, ReturnSpeed * Clock.RealDeltaTime);
        _swell = Maths.MoveTowards(_swell, 0, 7 * Clock.RealDeltaTime);
        _body.LocalPosition = new Vector2(0, -_bump);
        ballsAmountText.Transform.LocalScale = new Vector2(1 + 0.15f * _swell);
    }
}
