using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Hald;

/// <summary>What the two rows over Hald's health bar share: they follow his rage and the stat that says how long they are.</summary>
public abstract class BarbarianRageRow : UnitFeedback
{
    protected const float Seconds = 0.33f;

    const float Stagger = 0.1f;

    protected BarbarianUnitMeleeAutoAttack _barbarianUnitMeleeAutoAttack;

    Template _itemPrefab;

    /// <summary>From one item's middle to the next, in units.</summary>
    float _spacing;

    /// <summary>A row that would be longer moves closer together.</summary>
    float _mostWidth = 1.7f;

    IInstantiator _instantiator;

    /// <summary>The items that count, from left to right.</summary>
    public List<SceneObject> Items { get; } = [];

    protected abstract StatAttribute LengthStat { get; }

    /// <summary>The items that it should show now.</summary>
    protected abstract int Count { get; }

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    protected override void Listen()
    {
        Unit.WatchStat(LengthStat, _ => UpdateToggles());
        _barbarianUnitMeleeAutoAttack.OnRageStateChanged += _ => UpdateToggles(delay: Seconds);
        UpdateToggles();
    }

    /// <summary>Adds and removes items until there are as many as there should be; new ones pop in one after another.</summary>
    protected virtual void UpdateToggles(float delay = 0)
    {
        while (Items.Count > Count)
        {
            Dismiss(Items[0].Transform).OnComplete(Items[0].Destroy);
            Items.RemoveAt(0);
        }

        var known = Items.Count;
        while (Items.Count < Count)
        {
            var item = _instantiator.Instantiate(_itemPrefab, Object);
            item.Transform.LocalScale = Vector2.Zero;
            item.Transform.ScaleTo(1, Seconds).Eased(Ease.EaseOutBack).After(delay + Stagger * (Items.Count - known));
            Items.Add(item);
        }

        var spacing = MathF.Min(_spacing, _mostWidth / Math.Max(Items.Count - 1, 1));
        for (var i = 0; i < Items.Count; i++)
        {
            var place = new Vector2((i - (Items.Count - 1) / 2f) * spacing, 0);
            if (i >= known) Items[i].Transform.LocalPosition = place;
            else Items[i].Transform.MoveLocalTo(place, Seconds).Eased(Ease.EaseInOutQuad);
        }
    }

    /// <summary>The way in which an item goes.</summary>
    protected virtual Tween Dismiss(Transform item)
    {
        item.KillTweens();
        return item.ScaleTo(0, Seconds).Eased(Ease.EaseInBack);
    }
}
