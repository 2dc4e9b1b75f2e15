/*
 * Supplies a world made from content given as text, and small components, definitions and services
 * for that content to use. `ContentWorld` binds its `Calls` list in the container, and probes that
 * receive the list record their hooks in it, so a test can check what ran and in which order. The
 * probes' fields cover the kinds of value that content can fill.
 */
using System.Numerics;
using Brimvale.Engine.Definitions;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Templates;

namespace Brimvale.Engine.Tests.Templates;

/// <summary>A world whose whole content is the given files.</summary>
sealed class ContentWorld : IDisposable
{
    public ContentWorld(params (string File, string Text)[] files)
    {
        Catalog = files.Aggregate(ContentCatalog.Empty, (catalog, file) => catalog.With(file.File, file.Text));
        Container = ProgramContainer.Create(World, Catalog);
        // The list is bound before the container starts, so services created during the start can
        // already receive it.
        Container.BindInstance(Calls);
        Container.Start();
    }

    public World World { get; } = new();
    public ContentCatalog Catalog { get; }
    public Container Container { get; }
    public List<string> Calls { get; } = [];

    public SceneObject Make(string address) => Container.Resolve<IInstantiator>().Instantiate(Catalog.Template(address));

    public void Dispose()
    {
        // The world goes first, so its objects are taken down while the container is still there.
        World.Dispose();
        Container.Dispose();
    }
}

enum ProbeMood { Calm, VeryAngry }

[Element]
sealed class ProbeKnob : Component
{
    public event Action? Clicked;
    public event Action<int>? Turned;

    public string Label { get; set; } = "";
    public int Weight { get; set; }

    public void Use()
    {
        Clicked?.Invoke();
        Turned?.Invoke(7);
    }
}

/// <summary>
/// Being abstract, it lets a base template set `Speed` and leave the concrete component to the
/// template derived from it.
/// </summary>
abstract class ProbeBase : Component
{
    public float Speed;
}

sealed class ProbePanel : ProbeBase
{
    public ProbeKnob? Knob;
    public List<Transform> Spots = [];
    public Template<ProbeKnob>? Row;
    public ProbeBeast? Beast;
    public ProbeLoot[] Loot = [];
    public Dictionary<ProbeMood, Vector2> Offsets = [];
    List<string> _calls;
    /// <summary>
    /// The template sets this private, readonly field under its own name, `_mood`.
    /// </summary>
    readonly ProbeMood _mood;

    void Initialize(List<string> calls) => _calls = calls;

    protected override void OnCreated() => _calls.Add($"created {_mood} {Knob?.Label}");

    protected override void OnDestroyed() => _calls.Add("destroyed");

    void BUTTON_Go() => _calls.Add("go");

    /// <summary>
    /// The failure comes back inside the task instead of being thrown, so it is noticed only if the
    /// caller watches the task.
    /// </summary>
    Task KNOB_Turn(int by) => Task.FromException(new InvalidOperationException($"stuck at {by}"));
}

/// <summary>
/// `Lamp` cannot be null and `Watts` is required, so content must give both. `Bell` is nullable and
/// may be left out.
/// </summary>
sealed class ProbeSign : Component
{
    public ProbeKnob Lamp { get; }
    public required int Watts;
    public ProbeKnob? Bell;
    List<string> _calls;

    void Construct(List<string> calls) => _calls = calls;
}

abstract class ProbeLoot;

sealed class ProbeCoins : ProbeLoot
{
    public int Amount;
}

sealed record ProbeRange(int Min, int Max = 9);

sealed class ProbeBeast : Definition
{
    public ProbeBeast? Rival;
    public List<ProbeLoot> Loot = [];
    public ProbeRange? Level;
    float _health;

    public float Health => _health;
    public ProbeKeeper? Keeper { get; private set; }

    /// <summary>
    /// The default lets a beast be built where no keeper is bound.
    /// </summary>
    void Construct(ProbeKeeper? keeper = null) => Keeper = keeper;
}

/// <summary>
/// The keeper needs its beast, and the beast in turn takes the keeper in `Construct`, so the two
/// form a circle that the container has to close.
/// </summary>
sealed class ProbeKeeper(ProbeBeast beast, List<string> calls) : IInitializable, IDisposable
{
    public void Initialize() => calls.Add($"keeps {beast.Id}");

    public void Dispose() => calls.Add("disposed");
}

sealed class ProbeInstaller : Installer
{
    ProbeBeast _beast;

    /// <summary>
    /// The beast is bound only in the sub-container, so each installer's keeper gets the beast
    /// named in that installer's own `_beast` field.
    /// </summary>
    public override void InstallBindings() => Container.Bind<ProbeKeeper>().FromSubContainer(sub => sub.BindInstance(_beast));
}
