using Brimvale.Engine.Animation;
using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Mamon;

/// <summary>The sword in Mamon's hand, which is empty while he has it thrown.</summary>
public sealed class MammonHeldSword : UnitFeedback
{
    /// <summary>The part of his drawing.</summary>
    string _part = "weapon";

    /// <summary>The middle of the blade: forward and up from the feet.</summary>
    Vector2 _place;

    string _returnEffect;
    float _returnEffectScale = 1;

    bool _isOut;

    public Vector2 Position => Unit.GetPointOnBody(_place);

    public void LetGo()
    {
        _isOut = true;
        Character.ShowPart(_part, false);
    }

    public void TakeBack()
    {
        if (!_isOut) return;
        _isOut = false;
        Character.ShowPart(_part, true);
        if (!Attackable.isDead) World.Effects.Play(_returnEffect, Position, Unit.Forward()).Scaled(_returnEffectScale);
    }

    protected override void Listen() => Character.ShowPart(_part, true);
}
