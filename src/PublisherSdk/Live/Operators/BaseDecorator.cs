using Zarnok.Live.Offers;

namespace Zarnok.Live.Core;

/// <summary>Writes down what happens to a feature, for operators to read.</summary>
public interface IFeatureDecorator
{
    void OnStatusChanged(string status, IFeature feature);
    void Reset();
}

public abstract class BaseDecorator(IBlackboard blackboard) : IFeatureDecorator
{
    protected readonly IBlackboard _blackboard = blackboard;

    public abstract void OnStatusChanged(string status, IFeature feature);

    public abstract void Reset();
}
