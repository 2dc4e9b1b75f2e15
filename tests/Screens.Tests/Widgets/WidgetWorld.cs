/*
 * Builds a small scene from a fragment of template markup and runs the game's input, panel, bubble
 * popup and text message installers over it. The constructor binds two purses and the calendar,
 * lets the test add its own bindings, starts the container and only then instantiates the markup.
 * A test then changes Money, Now or Stats, calls Tick, and looks its widgets up by id with Get.
 * Both purses read the one Money value, and this object itself answers as the calendar. Disposing
 * it fails the test if the world logged errors.
 */
using System.Numerics;
using Brimvale.Common.Currencies;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Numbers;
using Brimvale.Common.Time;
using Brimvale.Engine;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Templates;
using Brimvale.Features.Input;
using Brimvale.UI.BubblePopups;
using Brimvale.UI.Panels;
using Brimvale.UI.PopupTextMessage;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.Widgets;

/// <summary>One canvas with the game's widgets in it, a purse and a calendar that the test moves.</summary>
sealed class WidgetWorld : IDisposable, IStatValueProvider, IDateTimeService
{
    /// <summary>
    /// Built once for all instances, since only the trial template differs from one test to the
    /// next.
    /// </summary>
    static readonly ContentCatalog Content = ContentCatalog.Of(ContentFolder.Locate())
        .With("templates/lifting-panel.xml", """
            <LiftingPanel basedOn="screen">
              <UIPanelCanvasOverrideSortingStackGuard _targets="#lifted" />
              <Button id="lifted" size="100">
                <Canvas overrideSorting="true" sortingOrder="20000" />
                <UIPanelCanvasOverrideSortingTarget />
              </Button>
            </LiftingPanel>
            """)
        .With("templates/covering-panel.xml", """
            <CoveringPanel basedOn="popup"><Button id="close" size="100" at="0 400"><UIPopupCloseButton /></Button></CoveringPanel>
            """);

    readonly SceneObject _root;
    Action? _moneyChanged;

    public WidgetWorld(string elements, Action<Container>? bind = null)
    {
        var content = Content.With("templates/trial.xml", $"<Object><Canvas />{elements}</Object>");
        Container = ProgramContainer.Create(World, content);
        // One Money feeds both purses at different rates: Money = 2 reads as 128 coins and 2
        // diamonds, so a widget that shows the wrong purse is found out.
        Container.BindInstance(Wallet<ICoinsService>(worth: 64));
        Container.BindInstance(Wallet<IDiamondsService>(worth: 1));
        Container.BindInstance<IDateTimeService>(this);
        Container.Install<InputInstaller>();
        Container.Install<PanelServiceInstaller>();
        Container.Install<BubblePopupsInstaller>();
        Container.Install<PopupTextMessagesInstaller>();
        bind?.Invoke(Container);
        Container.Start();
        _root = Container.Resolve<IInstantiator>().Instantiate(content.Template("trial"));
        World.Step();
    }

    public event Action? OnSecondTick;
    /// <summary>
    /// Subscribers to these four are dropped; of the calendar's events only OnSecondTick is raised,
    /// and only by Tick.
    /// </summary>
    event Action? IDateTimeService.OnFrameTick { add { } remove { } }
    event Action? IDateTimeService.OnDateChanged { add { } remove { } }
    event Action? IDateTimeService.OnServerDateChanged { add { } remove { } }
    event Action? IDateTimeService.OnServerTimeBecameAvailable { add { } remove { } }

    public World World { get; } = new();
    public Container Container { get; }
    public InterfaceDriver Player => new(World);
    public Dictionary<StatAttribute, float> Stats { get; } = new() { [SA.Attack] = 17, [SA.Health] = 173, [SA.Defense] = 4 };
    /// <summary>
    /// Setting this moves the clock silently; use Tick where widgets must hear of it.
    /// </summary>
    public DateTime Now { get; set; } = new(2030, 1, 1);
    public DateTime Today => Now.Date;
    public DateTime ServerNow => Now;
    public bool ServerTimeAvailable => true;

    public long Money
    {
        get;
        // Notifies the subscribers of both purses, even when the value is the same as before.
        set
        {
            field = value;
            _moneyChanged?.Invoke();
        }
    }

    public T Get<T>(string id) where T : class => _root.FindChild(id)!.GetComponent<T>()!;

    /// <summary>
    /// The time moves before the event, so handlers read the new Now. However long the step, the
    /// event is raised once.
    /// </summary>
    public void Tick(float seconds)
    {
        Now = Now.AddSeconds(seconds);
        OnSecondTick?.Invoke();
    }

    public void Dispose()
    {
        // The log is checked last so that errors logged while the world and container shut down
        // count too.
        World.Dispose();
        Container.Dispose();
        Assert.Empty(((MemoryLog)World.Log).Errors);
    }

    // The counters only read.
    T Wallet<T>(int worth) where T : class, IWallet => Answering.As<T>((call, arguments) =>
    {
        // Calls arrive under their accessor names. Both purses add to the same delegate, and any
        // call other than get_Balance gets null.
        if (call == "add_OnChanged") _moneyChanged += (Action)arguments[0]!;
        if (call == "remove_OnChanged") _moneyChanged -= (Action)arguments[0]!;
        return call == "get_Balance" ? new BigInteger(Money * worth) : null;
    });

    BigFloat IStatValueProvider.GetStatValue(string statAttributeId) =>
        Stats.Single(stat => stat.Key.GetDefinitionId() == statAttributeId).Value;
    void IDateTimeService.AddDay() => Tick(86400);
    void IDateTimeService.AddHours(float hours) => Tick(hours * 3600);
    void IDateTimeService.AddMinutes(float minutes) => Tick(minutes * 60);
    void IDateTimeService.ResetOffset() { }
    TimeSpan IDateTimeService.DevelopersShift => default;
    long IDateTimeService.GetPlaytime() => 0;
}
