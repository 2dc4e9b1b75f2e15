/*
 * Opens, reuses and tracks the panels under one root panel. Both ways of opening first check that
 * the place still exists, then find the parent panel, and then either reuse a tab or create a
 * panel and hand it to OpenNew, which links it, opens it and starts loading its related panels.
 * The top panel is worked out from the tree on demand; only its last reported id is stored, to
 * tell when it changes. Back presses start at that top panel and climb through its parents.
 */
using Brimvale.Common.Addressable;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Scenes;

namespace Brimvale.UI.Panels;

/// <summary>Owns one tree of panels, which get their services from the container that installed it.</summary>
public sealed class UIPanelService : IPanelService, ITickable
{
    readonly World _world;
    readonly IInstantiator _instantiator;
    readonly IAddressableService _addressableService;
    readonly PanelLoader _panelLoader;
    readonly RootPanel _rootPanel;
    readonly string _sceneName;
    readonly ScenePanels? _scenes;
    readonly Template _loadingWaiterTemplate;
    SceneObject? _loadingWaiterPanel;
    /// <summary>
    /// The id last passed to OnTopPanelChanged, compared in NotifyPanelHierarchyChanged.
    /// </summary>
    int _currentTopPanelInstanceId;

    public UIPanelService(
        World world, IInstantiator instantiator, IAddressableService addressableService, ContentCatalog catalog, UISettings settings,
        Scene? scene = null, ScenePanels? scenes = null)
    {
        _scenes = scenes;
        _world = world;
        _instantiator = instantiator;
        _addressableService = addressableService;
        _sceneName = scene?.Name ?? "the program";
        _panelLoader = new PanelLoader(catalog, _sceneName);
        _loadingWaiterTemplate = catalog.Template("loading-waiter");

        var root = world.CreateObject("Root Panel", scene?.Root, active: false);
        root.Layer = "UI";
        root.AddComponent(new Canvas { SortingOrder = settings.OrderInLayer });
        _rootPanel = root.AddComponent<RootPanel>();
        _rootPanel.Open(null);
    }

    public event Action<Type>? OnPanelOpen;
    public event Action<int>? OnTopPanelChanged;

    /// <summary>
    /// Once true, every attempt to open a panel here is turned away by IsTooLateFor, and
    /// ScenePanels.Current passes over this service.
    /// </summary>
    public bool HasGone => _rootPanel.Object.IsDoomed;

    /// <summary>The end of the chain of most recently opened children, whatever its state.</summary>
    public IUIPanel TopPanel
    {
        get
        {
            // Goes down from the root, taking the last child that is no ornament, until a panel
            // has none. If the root holds A and then an ornament, and A holds C, the answer is C;
            // an empty tree gives the root itself.
            IUIPanel top = _rootPanel;
            while (top.GetChildPanels().FindLast(static child => child is not AUIPanel { IsOrnament: true }) is { } last) top = last;
            return top;
        }
    }

    public void RegisterPanels(IPanelsConfig panelsConfig)
    {
        foreach (var template in panelsConfig.GetPanelPrefabs())
        {
            // A null entry is only logged, so the templates after it are still registered.
            if (template == null) _world.Log.Error($"Null panel found inside {_sceneName}");
            else _panelLoader.RegisterPanel(template);
        }
    }

    public bool CanOpen<T>() => _panelLoader.Has(typeof(T));

    public void Open<T>(UIPanelData? panelData = null, bool alwaysOpen = false) => Open(typeof(T), null, null, panelData, alwaysOpen);

    public void Open<T>(SceneObject? container, UIPanelData? panelData = null, bool alwaysOpen = false) =>
        Open(typeof(T), null, container, panelData, alwaysOpen);

    public void Open(Template panelPrefab, UIPanelData? panelData = null, bool alwaysOpen = false) =>
        Open(PanelLoader.PanelClassOf(panelPrefab), panelPrefab, null, panelData, alwaysOpen);

    public async Task OpenAsync<T>(Template? reference = null, SceneObject? container = null, UIPanelData? panelData = null)
    {
        if (IsTooLateFor(typeof(T), container, panelData)) return;
        var parent = ParentPanelOf(ref container);
        // With alwaysOpen false, a tab that is already open stays as it is and doesn't receive
        // panelData.
        if (!TryReuseTab(parent, typeof(T), panelData, alwaysOpen: false))
        {
            reference ??= _panelLoader.TemplateOf(typeof(T));
            PanelLoader.PanelClassOf(reference);
            // ParentPanelOf has filled in the container by now, so the new panel is created under
            // the root where the caller named no place.
            var panel = await WaitFor(_addressableService.InstantiateAsync<AUIPanel>(_instantiator, reference, container));
            OpenNew(panel!, parent, panelData);
        }
        OnPanelOpen?.Invoke(typeof(T));
    }

    /// <summary>
    /// Null lists, null entries and entries without a template are skipped. The rest load side by
    /// side, and one failure doesn't fail the whole, because the overload for a single template
    /// catches it.
    /// </summary>
    public Task WarmupAsync(List<RelatedPanel>? ordered) =>
        Task.WhenAll((ordered ?? []).Select(panel => panel?.Reference).OfType<Template>().Select(WarmupAsync));

    public async Task WarmupAsync(Template reference)
    {
        try
        {
            await _addressableService.LoadPrefabAsync(reference);
            TellPrewarmed(reference);
        }
        catch (Exception failure)
        {
            // Covers OnPrewarmed as well as the load. A panel that can't be loaded ahead costs
            // only a log entry, and the caller's task still completes.
            _world.Log.Error($"Warmup failed for {reference}: {failure}");
        }
    }

    /// <summary>Covers the screen with a spinner that takes all presses.</summary>
    public void ShowLoadingWaiter() =>
        (_loadingWaiterPanel ??= _instantiator.Instantiate(_loadingWaiterTemplate, _rootPanel.Object.Parent)).SetActive(true);

    public void HideLoadingWaiter()
    {
        if (_loadingWaiterPanel is { IsDestroyed: false }) _loadingWaiterPanel.SetActive(false);
    }

    /// <summary>
    /// Looks through the whole tree without regard to state, so a closed tab that is still among
    /// its parent's children counts too.
    /// </summary>
    public bool IsOpen<T>() => Holds<T>(_rootPanel);

    public bool IsTopPanelOfType(Type panelType) => !_rootPanel.IsDestroyed && panelType.IsInstanceOfType(TopPanel);

    public bool IsTopPanelInstanceId(int instanceId) => TopPanel.Object.Id == instanceId;

    public void Dispose()
    {
        _world.Log.Info("Disposing UIPanelService");
        _rootPanel.Close();
    }

    public void NotifyPanelHierarchyChanged()
    {
        var id = TopPanel.Object.Id;
        if (id == _currentTopPanelInstanceId) return;
        // Stored before the event is raised, so a handler that changes the tree and comes back
        // here is compared with the new id.
        _currentTopPanelInstanceId = id;
        OnTopPanelChanged?.Invoke(id);
    }

    /// <summary>Every panel after the one that holds it, in the order in which they are drawn.</summary>
    public List<PanelNode> GetDebugSnapshot()
    {
        List<PanelNode> nodes = [];
        Add(_rootPanel, depth: 0);
        return nodes;

        void Add(IUIPanel panel, int depth)
        {
            var readAhead = (panel as AUIPanel)?.GetPanelsToWarmup().Select(related => $"{related.Reference}") ?? [];
            nodes.Add(new PanelNode(panel.GetType().Name, panel.PanelState, depth, [.. readAhead]));
            foreach (var child in panel.GetChildPanels()) Add(child, depth + 1);
        }
    }

    void ITickable.Tick()
    {
        if (!_world.Input.WasBackPressed) return;
        // The press goes up from the top panel until one handles it, a popup has been asked, or a
        // panel isn't showing. With a tab inside a popup over a screen, the tab is asked, then the
        // popup, and the screen never, even if both declined.
        for (var panel = TopPanel as AUIPanel; panel != null && AUIPanel.IsShowing(panel); panel = panel.GetParentPanel() as AUIPanel)
        {
            if (panel.OnBackPressed() || panel.PanelType == EUIPanelType.Popup) return;
        }
    }

    void Open(Type panelType, Template? template, SceneObject? container, UIPanelData? panelData, bool alwaysOpen)
    {
        if (IsTooLateFor(panelType, container, panelData)) return;
        var parent = ParentPanelOf(ref container);
        if (!TryReuseTab(parent, panelType, panelData, alwaysOpen))
        {
            // The template is looked up only when no tab could be reused and the caller gave none.
            OpenNew(_instantiator.Instantiate<AUIPanel>(template ?? _panelLoader.TemplateOf(panelType), container), parent, panelData);
        }
        OnPanelOpen?.Invoke(panelType);
        NotifyPanelHierarchyChanged();
    }

    // Whoever asked has waited for an answer, and the player hasn't.
    bool IsTooLateFor(Type panelType, SceneObject? container, UIPanelData? panelData)
    {
        // A null container is no obstacle, since it stands for the root. When the place has gone,
        // the data goes to ScenePanels so that a listener can show it elsewhere; an opening
        // without data is only logged.
        if (!HasGone && container is not { IsDoomed: true }) return false;
        _world.Log.Info($"{panelType.Name} is left out: its place in {_sceneName} has gone.");
        if (panelData != null) _scenes?.TellTooLate(panelData);
        return true;
    }

    async Task<T> WaitFor<T>(Task<T> loading)
    {
        // A load that is already complete doesn't flash the spinner.
        if (!loading.IsCompleted) ShowLoadingWaiter();
        try
        {
            return await loading;
        }
        finally
        {
            // In a finally block because a failed load would otherwise leave the spinner up,
            // taking all presses.
            HideLoadingWaiter();
        }
    }

    // A template has no components to tell, so a copy is made, but only of a panel that listens.
    void TellPrewarmed(Template reference)
    {
        var panelClass = reference.RootComponents.FirstOrDefault(type => type.IsAssignableTo(typeof(AUIPanel)));
        // If the method found on the panel's class is still declared by AUIPanel, it isn't
        // overridden and nobody is listening, so the copy is spared.
        if (panelClass == null || panelClass.GetMethod(nameof(AUIPanel.OnPrewarmed))!.DeclaringType == typeof(AUIPanel)) return;
        var copy = _instantiator.Instantiate(reference, _rootPanel.Object.Parent, activate: false);
        // Asked for before OnPrewarmed, so the copy doesn't stay behind if that call throws.
        copy.Destroy();
        copy.GetComponent<AUIPanel>()!.OnPrewarmed(this);
    }

    IUIPanel ParentPanelOf(ref SceneObject? container)
    {
        // Passed back by reference, because the callers create the new panel in this same
        // container.
        container ??= _rootPanel.Object;
        // The root may have been closed since the last opening, so it is opened again before
        // anything is put under it.
        if (!AUIPanel.IsShowing(_rootPanel)) _rootPanel.Open(null);
        return container.GetComponentInParent<IUIPanel>() ?? throw new InvalidOperationException("Parent panel not found");
    }

    static bool Holds<T>(IUIPanel panel) => panel is T || panel.GetChildPanels().Exists(static child => Holds<T>(child));

    /// <summary>
    /// Returns true when a tab of the wanted type exists, even if nothing had to be done, and the
    /// caller then creates no panel. Only a parent that navigates by tabs qualifies, so elsewhere
    /// each opening makes a new panel. A closed or closing tab is opened with the new data; one
    /// already open receives it only with alwaysOpen.
    /// </summary>
    static bool TryReuseTab(IUIPanel parent, Type panelType, UIPanelData? panelData, bool alwaysOpen)
    {
        if (parent.NavigationType != EUIPanelNavigationType.Tabs) return false;
        if (parent.GetChildPanels().Find(panelType.IsInstanceOfType) is not { } tab) return false;
        if (tab.PanelState is EUIPanelState.Closed or EUIPanelState.Closing)
        {
            tab.SetParentPanel(parent);
            // Asks for the last place among the siblings, as a newly added panel would have.
            tab.Object.SiblingIndex = int.MaxValue;
            tab.Open(panelData);
        }
        else if (alwaysOpen)
        {
            tab.Open(panelData);
        }
        return true;
    }

    void OpenNew(AUIPanel panel, IUIPanel parent, UIPanelData? panelData)
    {
        panel.SetParentPanel(parent);

        // A panel may also go with its container, such as a row of a list, and must not stay on top then.
        panel.Object.Destroyed += () =>
        {
            // Remove returns false when the panel has already left its parent's list, and then
            // there is nothing to report. A destroyed root is left alone, since finding the top
            // panel starts from it.
            if (parent.GetChildPanels().Remove(panel) && !_rootPanel.IsDestroyed) NotifyPanelHierarchyChanged();
        };
        try
        {
            panel.OnPanelCreated();
            panel.Open(panelData);
        }
        catch
        {
            // Left standing, a half-filled panel would cover the game for good.
            panel.DisposePanel();
            // Passed on so that the caller learns of the failure; the related panels aren't loaded
            // and OnPanelOpen isn't raised.
            throw;
        }
        // Not awaited, so the panel is usable while its related panels still load.
        WarmupRelatedPanels(panel).LogFailure();
    }

    async Task WarmupRelatedPanels(AUIPanel panel)
    {
        var related = panel.GetPanelsToWarmup();
        if (related.Count == 0) return;
        await WarmupAsync(related);

        void Release()
        {
            // Entries without WarmupData are released too; only an explicit ReleaseOnClose of
            // false keeps a template loaded.
            foreach (var entry in related.Where(entry => entry.WarmupData?.ReleaseOnClose ?? true))
            {
                _addressableService.Release(entry.Reference!);
            }
        }

        // The panel may have been destroyed during the load, and a handler added now would come
        // too late, so the templates are released at once.
        if (panel.IsDestroyed) Release();
        else panel.Object.Destroyed += Release;
    }
}
