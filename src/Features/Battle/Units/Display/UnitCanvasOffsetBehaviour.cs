namespace Brimvale.Features.Battle.Units;

/// <summary>Keeps what hangs over a unit above its head, however large its body is or grows, and its health bar in step.</summary>
public sealed class UnitCanvasOffsetBehaviour : UnitFeedback
{
    /// <summary>Long enough to see the last of the health drain away.</summary>
    const float LingerSeconds = 0.3f;

    /// <summary>From the top of the head, in units.</summary>
    Vector2 _offset = new(0, 0.12f);

    AnimatedHealthBar _healthBar;

    /// <summary>What is hidden while the unit is dead.</summary>
    SceneObject _content;

    public AnimatedHealthBar HealthBar => _healthBar;

    /// <summary>The parent for whatever else should hang over the living unit; its origin is the middle of the bar.</summary>
    public SceneObject Content => _content;

    protected override void Listen()
    {
        _healthBar.IsHostile = Unit.UnitType == UnitType.Enemy;
        ResetHealthBar();
        Attackable.OnHealthChanged += ShowHealth;
        Attackable.OnDeath += _ => World.Tweens.Call(LingerSeconds, ShowWhileAlive).BoundTo(this);
        Attackable.OnRevive += _ => ShowWhileAlive();
    }

    protected override void OnLateUpdate() => Transform.Position = Character.HeadPoint + _offset;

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
