/*
 * Checks how the container finds, builds, starts and ends services, and how the signal bus
 * delivers. The nested records are the services, and their constructor parameters are what the
 * container must supply. They write to one list of calls, bound as an instance before each test,
 * so comparing that list proves both which callbacks ran and in what order. Start, Tick, LateTick
 * and Dispose are called by hand in place of a game loop.
 */
using Brimvale.Engine.Injection;

namespace Brimvale.Engine.Tests.Injection;

public sealed class ContainerTests
{
    readonly Container _container = new();
    readonly List<string> _calls = [];

    public ContainerTests() => _container.BindInstance(_calls);

    [Fact]
    public void ChildrenSeeTheirParentsAndListsKeepBindingOrder()
    {
        _container.Bind<IStep>().To<Step>().WithArguments("program");
        var scene = _container.CreateChild();
        scene.Bind<IStep>().To<Step>().WithArguments("first");
        scene.Bind<IStep>().To<Step>().WithArguments("second");

        // The parent's binding comes first, then the child's in the order they were made.
        Assert.Equal(["program", "first", "second"], scene.Create<Pipeline>().Steps.Select(step => step.Name));
        Assert.Equal("program", _container.Resolve<IStep>().Name);
        // A list may hold several steps, but asking the child for a single one is ambiguous and
        // must throw.
        Assert.Contains("more than once", Assert.Throws<InjectionException>(() => scene.Resolve<IStep>()).Message);
    }

    [Fact]
    public void ASubContainerHidesItsPartsAndItsServicesGetEveryCallbackOnce()
    {
        // Only Wallet and its interfaces are visible from outside. The Purse it needs stays
        // within, so TryResolve gives null for it.
        _container.BindAll<Wallet>().FromSubContainer(sub =>
        {
            sub.BindAll<Wallet>().AsSingle();
            sub.Bind<Purse>().AsSingle();
        });

        _container.Start();
        _container.Tick();
        _container.LateTick();
        Assert.Same(_container.Resolve<Wallet>(), _container.Resolve<IWallet>());
        Assert.Null(_container.TryResolve<Purse>());
        _container.Dispose();
        // A tick after disposal must leave no trace in the list.
        _container.Tick();

        // Wallet is reachable under several interfaces but is called once for each event. It is
        // disposed before the Purse it uses.
        Assert.Equal(["initialize", "tick", "late", "dispose wallet", "dispose purse"], _calls);
    }

    [Fact]
    public void ABindingAddedAfterTheStartIsStartedBeforeTheNextFrame()
    {
        _container.Start();
        _container.Bind<Purse>();
        _container.Bind<IWallet>().To<Wallet>();
        // Nothing resolves the wallet here, so the tick itself must create it, initialize it and
        // only then tick it.
        _container.Tick();

        Assert.Equal(["initialize", "tick"], _calls);
    }

    [Fact]
    public void ConditionsChooseTheBinding()
    {
        _container.Bind<IStep>().To<Step>().WithArguments("general");
        // IStep is already bound, so this binding drops out. If it counted, the plain Resolve
        // below would find two.
        _container.Bind<IStep>().To<Step>().WithArguments("stand-in").IfNotBound();
        _container.Bind<IStep>().To<Step>().WithArguments("special").OnlyFor<Consumer>();

        var consumer = _container.Create<Consumer>();
        Assert.Equal("special", consumer.Step.Name);
        // Nothing is bound to IWallet, so the optional parameter keeps its default instead of
        // raising an error.
        Assert.Null(consumer.Wallet);
        Assert.Equal("general", _container.Resolve<IStep>().Name);

        // Rebind also clears the binding made only for Consumer, which would otherwise still win.
        _container.Rebind<IStep>().FromInstance(new Step("replaced"));
        Assert.Equal("replaced", _container.Create<Consumer>().Step.Name);
    }

    [Fact]
    public void AFactoryMixesArgumentsWithServices()
    {
        _container.BindFactory<Factory<string, IStep>, Step>();

        // The string goes from Create into the Step constructor, although no string is bound.
        Assert.Equal("made", _container.Resolve<Factory<string, IStep>>().Create("made").Name);
    }

    [Fact]
    public void OnlyConstructAndPrivateInitializeAreInjectedBaseFirst()
    {
        // BasePart has two methods called Initialize. Only the private one may be called, and it
        // must run before Construct of the derived class.
        _container.Inject(new DerivedPart());

        Assert.Equal(["base", "derived"], _calls);
    }

    [Fact]
    public void ErrorsNameTheChain()
    {
        // Wallet lacks its Purse, while Hen and Egg need each other and would recurse without end
        // if the cycle were not detected.
        _container.Bind<Wallet>();
        _container.Bind<Hen>();
        _container.Bind<Egg>();

        Assert.Equal(
            "Nothing is bound to ContainerTests.Purse (while building ContainerTests.Wallet).",
            Assert.Throws<InjectionException>(() => _container.Resolve<Wallet>()).Message);
        Assert.Contains(
            "ContainerTests.Hen -> ContainerTests.Egg -> ContainerTests.Hen",
            Assert.Throws<InjectionException>(() => _container.Resolve<Hen>()).Message);
    }

    [Fact]
    public void ListenersMayLeaveWhileASignalIsDelivered()
    {
        var bus = new SignalBus();
        void Once(Step step)
        {
            _calls.Add($"once {step.Name}");
            // Leaving during delivery must not make the next listener miss the same signal.
            bus.Unsubscribe<Step>(Once);
        }

        bus.Subscribe<Step>(Once);
        bus.Subscribe<Step>(() => _calls.Add("always"));
        bus.Fire(new Step("a"));
        // Sent as IStep, the signal still reaches the listeners of Step, so the type of the object
        // decides, not the type argument.
        bus.Fire<IStep>(new Step("b"));

        Assert.Equal(["once a", "always", "always"], _calls);
    }

    interface IStep
    {
        string Name { get; }
    }

    interface IWallet;

    sealed record Step(string Name) : IStep;

    sealed record Pipeline(IReadOnlyList<IStep> Steps);

    sealed record Consumer(IStep Step, IWallet? Wallet = null);

    sealed record Hen(Egg Egg);

    sealed record Egg(Hen Hen);

    sealed record Purse(List<string> Calls) : IDisposable
    {
        public void Dispose() => Calls.Add("dispose purse");
    }

    sealed record Wallet(Purse Purse) : IWallet, IInitializable, ITickable, ILateTickable, IDisposable
    {
        public void Initialize() => Purse.Calls.Add("initialize");
        public void Tick() => Purse.Calls.Add("tick");
        public void LateTick() => Purse.Calls.Add("late");
        public void Dispose() => Purse.Calls.Add("dispose wallet");
    }

    class BasePart
    {
        /// <summary>
        /// Shares its name with the private method below to prove that the container tells them
        /// apart.
        /// </summary>
        public virtual void Initialize(Hen unit) => Assert.Fail("The game's own Initialize is no injection method.");
        void Initialize(List<string> calls) => calls.Add("base");
    }

    sealed class DerivedPart : BasePart
    {
        public void Construct(List<string> calls) => calls.Add("derived");
    }
}
