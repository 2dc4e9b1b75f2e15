/*
 * Checks the life of scene objects and their components: the order of the hooks, switching on and
 * off, failures inside a hook, and places relative to a parent. Recorder writes each hook it gets,
 * with its object's name, into the list _calls, which the recorders of a test share, so the list
 * shows the order across objects. Failing throws at each update. Nothing moves until a test calls
 * Step on its World.
 */
using System.Numerics;

namespace Brimvale.Engine.Tests;

public sealed class SceneObjectTests : IDisposable
{
    readonly World _world = new();
    readonly List<string> _calls = [];

    public void Dispose() => _world.Dispose();

    [Fact]
    public void HooksRunInOrderFromCreationToDestruction()
    {
        var parent = _world.CreateObject("a", active: false);
        parent.AddComponent(new Recorder(_calls));
        // Added below an inactive parent, so it is inactive too, and not even the creation hook
        // may run yet.
        _world.CreateObject("b", parent).AddComponent(new Recorder(_calls));
        Assert.Empty(_calls);

        parent.SetActive(true);
        // Destroy only marks the object: the step that follows still runs its physics and updates,
        // and the list shows it disabled and destroyed after them. The step of 0.02 seconds holds
        // one physics step.
        parent.Destroy();
        _world.Step(0.02f);

        Assert.Equal(
            "a created, b created, a enabled, b enabled, a started, b started, a physics, b physics, a update, b update, a late, b late, " +
            "a disabled, b disabled, a destroyed, b destroyed",
            string.Join(", ", _calls));
        Assert.Empty(_world.Roots);
    }

    [Fact]
    public void AComponentSwitchedOffAndOnIsUpdatedOnce()
    {
        var recorder = _world.CreateObject("a").AddComponent(new Recorder(_calls));
        recorder.Enabled = false;
        recorder.Enabled = true;
        _world.Step();
        // Switching on again must not enter the component twice in the list of those to update.
        Assert.Single(_calls, "a update");
    }

    [Fact]
    public void AFailingHookIsLoggedAndStopsNobodyElse()
    {
        // Created first, so that its failure comes before the update of "a" and would prevent it
        // if it got through.
        _world.CreateObject("bad").AddComponent<Failing>();
        _world.CreateObject("a").AddComponent(new Recorder(_calls));
        _world.Step();
        Assert.Contains("a update", _calls);
        Assert.Contains("Failing on bad", Assert.Single(((MemoryLog)_world.Log).Errors));
    }

    [Fact]
    public void ChildrenFollowTheirParentAndCanLeaveItWithoutMoving()
    {
        var parent = _world.CreateObject();
        var child = _world.CreateObject(parent: parent);
        child.Transform.LocalPosition = new Vector2(1, 0);
        Assert.Equal(new Vector2(1, 0), child.Transform.Position);

        parent.Transform.LocalRotation = 90;
        parent.Transform.LocalScale = new Vector2(2);
        child.SetParent(null, keepWorldPlace: true);

        // The child's (1, 0) becomes (2, 0) by the scale and (0, 2) by the quarter turn. Once it
        // has no parent its local place is its world place, so these values must now stand in the
        // child itself. The tolerance is for the rounding in the rotation.
        Assert.True(Vector2.Distance(new Vector2(0, 2), child.Transform.LocalPosition) < 1e-5);
        Assert.Equal(new Vector2(2), child.Transform.LocalScale);
    }

    sealed class Failing : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException();
    }

    sealed class Recorder(List<string> calls) : Component
    {
        protected override void OnCreated() => Note("created");
        protected override void OnEnabled() => Note("enabled");
        protected override void OnStarted() => Note("started");
        protected override void OnPhysicsStep() => Note("physics");
        protected override void OnUpdate() => Note("update");
        protected override void OnLateUpdate() => Note("late");
        protected override void OnDisabled() => Note("disabled");
        protected override void OnDestroyed() => Note("destroyed");

        /// <summary>
        /// The name is read at each call, destruction included, so an object must still know it
        /// then.
        /// </summary>
        void Note(string hook) => calls.Add($"{Object.Name} {hook}");
    }
}
