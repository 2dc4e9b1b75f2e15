namespace Brimvale.Features.Loading;

/// <summary>One step of the start-up. Steps run one after another, in the order of their bindings.</summary>
public interface IWarmupStep
{
    /// <summary>What the loading screen says meanwhile, which may change; also the key of its translation.</summary>
    string Name { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }

    Task ExecuteAsync();
}

/// <summary>Gives a step a share of the loading bar other than 1.</summary>
public interface IWeightedWarmupStep
{
    float Weight { get; }
}

/// <summary>The loading screen as the start-up sees it.</summary>
public interface ILoadingScreen
{
    void SetStep(string name, int index, int total);
    void SetProgress(float progress);
    void Complete();
}
