using System.Diagnostics;
using Brimvale.Engine.Animation;
using Brimvale.Engine.Audio;
using Brimvale.Engine.Drawing;
using Brimvale.Engine.Effects;
using Brimvale.Engine.Input;
using Brimvale.Engine.Interface;
using Brimvale.Engine.Platform;

namespace Brimvale.Engine;

/// <summary>Everything that exists and moves. A window steps it 60 times a second, a test as fast as it can.</summary>
public sealed class World : IDisposable
{
    public const float FrameSeconds = 1f / 60;

    readonly SeededRandom _random;
    readonly MainThreadContext _mainThread;
    readonly SynchronizationContext? _outerContext = SynchronizationContext.Current;
    readonly List<SceneObject> _roots = [];
    readonly List<Component> _unstarted = [];
    readonly Queue<SceneObject> _doomedObjects = new();
    readonly Queue<Component> _doomedComponents = new();
    int _lastObjectId;

    /// <param name="log">Where messages go; without one they are kept in a <see cref="MemoryLog"/>.</param>
    /// <param name="seed">The same seed and the same steps give the same world.</param>
    public World(ILog? log = null, int seed = 1)
    {
        Log = log ?? new MemoryLog();
        _random = new SeededRandom(seed);
        Scheduler = new Scheduler(Clock, Log);
        Tweens = new Tweens(Clock, Log);
        Camera = new Camera(Screen, Clock);
        Stage = new Stage(this);
        FrameBegan = new FramePhase(Log);
        PhysicsStepped = new FramePhase(Log);
        Updating = new FramePhase(Log);
        Animating = new FramePhase(Log);
        LateUpdated = new FramePhase(Log);
        FrameEnded = new FramePhase(Log);
        _mainThread = new MainThreadContext(Log);
        MakeCurrent();
    }

    public ILog Log { get; }
    public GameClock Clock { get; } = new();
    public IRandom Random => _random;
    public Mixer Audio { get; } = new();
    public Scheduler Scheduler { get; }
    public Tweens Tweens { get; }
    public InputState Input { get; } = new();
    public Screen Screen { get; } = new();
    public Application Application { get; } = new();
    public Device Device { get; set; } = new();
    public Camera Camera { get; }
    public Stage Stage { get; }
    public ArtLibrary Art { get => field ??= new ArtLibrary(Content); set; }
    public InterfaceSystem Interface => field ??= new InterfaceSystem(this);
    public FontLibrary Fonts { get => field ??= new FontLibrary(Path.Combine(ContentFolder.Locate().Generated, "fonts")); set; }

    /// <summary>First in a frame: input is handed out here.</summary>
    public FramePhase FrameBegan { get; }

    /// <summary>After the components' physics hooks, once for each physics step.</summary>
    public FramePhase PhysicsStepped { get; }

    /// <summary>Before the components' per-frame hooks: services tick here.</summary>
    public FramePhase Updating { get; }

    /// <summary>After routines and tweens, before the late hooks.</summary>
    public FramePhase Animating { get; }

    /// <summary>After the components' late hooks.</summary>
    public FramePhase LateUpdated { get; }

    /// <summary>Last in a frame, when destroyed objects are gone: what is laid out here is what gets drawn.</summary>
    public FramePhase FrameEnded { get; }

    /// <summary>The objects without a parent, oldest first.</summary>
    public IReadOnlyList<SceneObject> Roots => _roots;

    public ContentFolder Content { get => field ??= ContentFolder.Locate(); set; }
    public CharacterLibrary Characters => field ??= new CharacterLibrary(Content);
    public EffectPlayer Effects => field ??= new EffectPlayer(this);

    /// <summary>Set to an earlier value, it makes <see cref="Random"/> give the numbers that followed it again.</summary>
    public ulong RandomState { get => _random.State; set => _random.State = value; }

    public bool IsDisposed { get; private set; }

    internal List<SceneObject> RootList => _roots;
    internal HookList UpdateHooks { get; } = new(static component => component.OnUpdateInternal());
    internal HookList LateHooks { get; } = new(static component => component.OnLateUpdateInternal());
    internal HookList PhysicsHooks { get; } = new(static component => component.OnPhysicsStepInternal());
    internal Stack<List<Component>> ScratchLists { get; } = new();

    /// <summary>Makes an empty object. An inactive one can be given its components and their fields before any hook runs.</summary>
    public SceneObject CreateObject(string name = "", SceneObject? parent = null, bool active = true) =>
        new(this, ++_lastObjectId, name, parent, active);

    /// <summary>The first component of a kind in the whole world; slow, meant for tests and tools.</summary>
    public T? Find<T>(bool includeInactive = false) where T : class => FindAll<T>(includeInactive).FirstOrDefault();

    public List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (var root in _roots) root.CollectComponents(found, includeInactive);
        return found;
    }

    /// <summary>
    /// Lets tasks that start on this thread from now on resume in this world. Needed only when two worlds share a thread.
    /// </summary>
    public void MakeCurrent() => SynchronizationContext.SetSynchronizationContext(_mainThread);

    /// <summary>Runs an action at the start of the next frame. May be called from any thread.</summary>
    public void Post(Action action) => _mainThread.Post(static state => ((Action)state!)(), action);

    /// <summary>Moves everything on by one frame that lasted so many real seconds.</summary>
    public void Step(float seconds = FrameSeconds)
    {
        MakeCurrent();
        Clock.Advance(seconds);
        Input.BeginStep();
        _mainThread.RunPosted();
        FrameBegan.Run();
        StartNewComponents();
        while (Clock.TryTakePhysicsStep())
        {
            PhysicsHooks.Run(Log);
            PhysicsStepped.Run();
        }
        Updating.Run();
        StartNewComponents();
        UpdateHooks.Run(Log);
        Scheduler.Update();
        Tweens.Update();
        Animating.Run();
        StartNewComponents();
        LateHooks.Run(Log);
        LateUpdated.Run();
        Scheduler.EndFrame();
        Audio.Step(seconds);
        DestroyDoomed();
        FrameEnded.Run();
    }

    /// <summary>Steps through so many seconds of real time, without waiting for them.</summary>
    public void Run(float seconds)
    {
        for (var frames = (int)MathF.Round(seconds / FrameSeconds); frames > 0; frames--) Step();
    }

    /// <summary>Steps until the condition holds, and fails if that takes more than so many stepped seconds.</summary>
    public void RunUntil(Func<bool> condition, float withinSeconds = 60)
    {
        for (var limit = Clock.RealTime + withinSeconds; !condition(); Step())
        {
            if (Clock.RealTime > limit) throw new TimeoutException($"The condition did not hold within {withinSeconds} stepped seconds.");
        }
    }

    /// <summary>Steps until a task is done and rethrows its failure. The task may wait on other threads, files or sockets.</summary>
    public void RunUntil(Task task, float withinWallSeconds = 300)
    {
        const int framesBetweenNaps = 16;
        var watch = Stopwatch.StartNew();
        for (var frames = 1; !task.IsCompleted; frames++)
        {
            if (watch.Elapsed.TotalSeconds > withinWallSeconds) throw new TimeoutException("The task did not finish.");
            Step();
            if (frames % framesBetweenNaps == 0) Thread.Sleep(1);
        }
        task.GetAwaiter().GetResult();
    }

    public T RunUntil<T>(Task<T> task, float withinWallSeconds = 300)
    {
        RunUntil((Task)task, withinWallSeconds);
        return task.Result;
    }

    public void Dispose()
    {
        if (IsDisposed) return;
        IsDisposed = true;
        MakeCurrent();
        while (_roots.Count > 0) _roots[^1].DestroyNow();
        SynchronizationContext.SetSynchronizationContext(_outerContext);
    }

    internal void QueueStart(Component component) => _unstarted.Add(component);
    internal void QueueDestruction(SceneObject doomed) => _doomedObjects.Enqueue(doomed);
    internal void QueueDestruction(Component doomed) => _doomedComponents.Enqueue(doomed);

    void StartNewComponents()
    {
        for (var i = 0; i < _unstarted.Count; i++) _unstarted[i].Start();
        _unstarted.Clear();
    }

    void DestroyDoomed()
    {
        while (_doomedComponents.Count + _doomedObjects.Count > 0)
        {
            while (_doomedComponents.TryDequeue(out var component)) component.Object.Remove(component);
            while (_doomedObjects.TryDequeue(out var doomed)) doomed.DestroyNow();
        }
    }
}
