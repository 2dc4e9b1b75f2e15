namespace Brimvale.Features.Battle.Units;

/// <summary>The row of status icons over a health bar: it keeps its children side by side around its middle.</summary>
[Element]
public sealed class StatusRow : Component
{
    /// <summary>From one icon's middle to the next, in units.</summary>
    float _spacing = 0.38f;

    Template<HUDStatusEffectBehaviour> _itemTemplate;

    IInstantiator _instantiator;

    void Construct(IInstantiator instantiator) => _instantiator = instantiator;

    public HUDStatusEffectBehaviour CreateItem() => _instantiator.Instantiate(_itemTemplate, Object);

    protected override void OnCreated() => Object.ChildrenChanged += Arrange;

    void Arrange()
    {
        var items = Object.Children;
        for (var i = 0; i < items.Count; i++) items[i].Transform.LocalPosition = new Vector2((i - (items.Count - 1) / 2f) * _spacing, 0);
    }
}
