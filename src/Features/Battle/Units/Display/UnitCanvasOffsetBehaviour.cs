using Brimvale.Engine.Drawing;

namespace Brimvale.Features.Battle.Units;

/// <summary>Keeps what hangs over a unit above its head, however large its body is or grows, and its health bar in step.</summary>
public sealed class UnitCanvasOffsetBehaviour : UnitFeedback
{
    /// <summary>Long enough to see the last of the health drain away.</summary>
    const float LingerSeconds = 0.3f;

    /// <summary>From an end of the bar to the middle of the badge on it.</summary>
    const float BadgeGap = 0.08f;

    /// <summary>From the top of the head, in units.</summary>
    Vector2 _offset = new(0, 0.12f);

    AnimatedHealthBar _healthBar;
    Transform _armor;

    /// <summary>Holds the icons of the unit's own tricks.</summary>
    StatusRow _badges;

    /// <summary>What is hidden while the unit is dead.</summary>
    SceneObject _content;

    public AnimatedHealthBar HealthBar => _healthBar;

    /// <summary>The parent for whatever else should hang over the living unit; its origin is the middle of the bar.</summary>
    public SceneObject Content => _content;

    public Vector2 BarPoint => Character.HeadPoint + _offset;

    public float BarWidth => _healthBar.Size.X / Camera.PixelsPerUnit;

    /// <summary>A new icon at the bar's right end, where it hides nobody who stands behind the unit.</summary>
    public HUDStatusEffectBehaviour CreateBadge() => _badges.CreateItem();

    protected override void Listen()
    {
        _armor.LocalPosition = new Vector2(-BarWidth / 2 - BadgeGap, 0);
        _badges.Transform.LocalPosition = -_armor.LocalPosition;
        _healthBar.IsHostile = Unit.UnitType == UnitType.Enemy;
        ResetHealthBar();
        Attackable.OnHealthChanged += ShowHealth;
        Attackable.OnDeath += _ => World.Tweens.Call(LingerSeconds, ShowWhileAlive).BoundTo(this);
        Attackable.OnRevive += _ => ShowWhileAlive();
    }

    protected override void OnLateUpdate() => Transform.Position = BarPoint;

    public void ResetHealthBar() => _healthBar.SetHealthValues(Attackable.GetHealth(), Attackable.GetMaxHealth(), Attackable.GetShield());

    void ShowHealth()
    {
        if (_healthBar.MaxHealth != Attackable.GetMaxHealth())
        {
            ResetHealthBar();
            return;
        }

        _healthBar.SetHealthSmart(Attackable.GetHealth());
        _healthBar.SetShield(Attackable.GetShield());
    }

    void ShowWhileAlive() => _content.SetActive(!Attackable.isDead);
}
