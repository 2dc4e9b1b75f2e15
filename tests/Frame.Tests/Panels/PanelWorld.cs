/*
 * Gives the panel tests a world, a started container and panels that report what happens to them.
 * A test opens panels through Open or Panels, moves time with Settle or input with Feed and Tap,
 * then reads Hooks. Panels write there as "Shop show", because one list is bound in the container
 * and handed to them. Disposal is part of the test, since it checks the log for errors.
 */
using System.Numerics;
using Brimvale.Common.PanelService;
using Brimvale.Core.PanelService;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Input;
using Brimvale.UI.BubblePopups;
using Brimvale.UI.Panels;

namespace Brimvale.Frame.Tests.Panels;

/// <summary>A panel service with the game's content and a few trial panels, which write their hooks into <see cref="Hooks"/>.</summary>
sealed class PanelWorld : IDisposable
{
    /// <summary>
    /// Shared by the instances and laid over the real content. Click attributes name methods of the
    /// panel class, so renaming Close or BUTTON_Close means changing them here. The notice's
    /// template name differs from its class on purpose: panels are found by type.
    /// </summary>
    static readonly ContentCatalog Content = ContentCatalog.Of(ContentFolder.Locate())
        .With("templates/trial-hall.xml", """
            <TrialHall navigationType="tabs"><Interface.Button id="back" size="100" click="Close" /></TrialHall>
            """)
        .With("templates/trial-shop.xml", """<TrialShop basedOn="screen" _relatedPanels="any-name" />""")
        .With("templates/TrialBank.xml", """<TrialBank basedOn="screen" />""")
        .With("templates/any-name.xml", """
            <TrialNotice basedOn="popup"><Interface.Button id="close" size="100" at="0 600" click="BUTTON_Close" /></TrialNotice>
            """);

    public PanelWorld(Action<Container>? bind = null)
    {
        Container = ProgramContainer.Create(World, Content);
        Container.BindInstance(Hooks);
        Container.Install<PanelServiceInstaller>();
        Container.Install<BubblePopupsInstaller>();
        // Runs after the installers, so a test can rebind what they bound, and before Start, so
        // that the replacement is in place from the beginning.
        bind?.Invoke(Container);
        Container.Start();
    }

    public World World { get; } = new();
    public Container Container { get; }
    public List<string> Hooks { get; } = [];
    public UIPanelService Panels => Container.Resolve<UIPanelService>();

    public T Open<T>(SceneObject? container = null, UIPanelData? data = null) where T : class
    {
        Panels.Open<T>(container, data);
        Settle();
        // Takes the last match, inactive ones included, and throws if there is none. T may be an
        // interface such as ITrialNotice.
        return World.FindAll<T>(includeInactive: true)[^1];
    }

    /// <summary>
    /// Has to outlast the panels' transitions, as tests compare finished states right after it.
    /// </summary>
    public void Settle() => World.Run(0.5f);

    public void Feed(params InputEvent[] events)
    {
        // All events go into the same frame, so a Tap presses and releases within one step.
        foreach (var input in events) World.Input.Feed(input);
        World.Step();
    }

    public void Tap(Vector2 point) => Feed(InputEvent.Down(point), InputEvent.Up(point));

    public void Dispose()
    {
        // The world goes first, while the container is still alive. The log is read last, so
        // errors during the teardown fail the test too.
        World.Dispose();
        Container.Dispose();
        Assert.Empty(((MemoryLog)World.Log).Errors);
    }
}

interface ITrialNotice;

sealed record TrialData : UIPanelData;

abstract class TrialPanel : UIPanel<TrialData>
{
    List<string> _hooks;

    public TrialData? Data => _panelData;

    /// <summary>
    /// Receives the list that PanelWorld binds; it must have run before the first hook, as Note
    /// writes to it.
    /// </summary>
    void Initialize(List<string> hooks) => _hooks = hooks;

    public override void OnShowStart() => Note("show");

    protected override void OnShowEnd() => Note("shown");

    protected override void OnHideStart() => Note("hide");

    protected override void OnHideEnd() => Note("hidden");

    /// <summary>
    /// Cuts the first five letters off the class name, TrialShop giving "Shop", so panel classes
    /// here must start with "Trial".
    /// </summary>
    protected void Note(string hook) => _hooks.Add($"{GetType().Name["Trial".Length..]} {hook}");
}

sealed class TrialHall : TrialPanel;

sealed class TrialShop : TrialPanel;

sealed class TrialBank : TrialPanel
{
    public override void OnPrewarmed(IPanelService panelService) => Note("prewarmed");
}

sealed class TrialNotice : TrialPanel, ITrialNotice
{
    void BUTTON_Close()
    {
        // Noted before Close, so that "Notice button" comes ahead of "Notice hide".
        Note("button");
        Close();
    }
}
