using Brimvale.Engine.Injection;

namespace Brimvale.UI.Widgets;

/// <summary>Keeps the widgets under a container in step with a count. Widgets are reused, never destroyed.</summary>
/// <param name="registerExistingChildren">Starts with the widgets that the container's template already has.</param>
public sealed class UIListController<T>(
    Template itemPrefab,
    SceneObject container,
    Func<int> countGetter,
    Action<int, T>? itemSetupAction,
    bool registerExistingChildren,
    IInstantiator instantiator) where T : Component
{
    readonly List<T> _uiItems = registerExistingChildren ? container.GetComponentsInChildren<T>(includeInactive: true) : [];

    /// <summary>All widgets in order, also those beyond the count, which are switched off.</summary>
    public IReadOnlyList<T> UIItems => _uiItems;

    public void UpdateItems() =>
        instantiator.AdjustUIItems(_uiItems, itemPrefab, container, countGetter(), (item, index) => itemSetupAction?.Invoke(index, item));
}
