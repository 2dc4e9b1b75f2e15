/*
 * Reacts to the status Shown by writing times into two blackboards. The feature's own holds its
 * first and last showing, the last being what CountdownCondition reads. The global one holds the
 * start that RotationCondition counts its days from.
 */
using Zarnok.Live.Core;
using Zarnok.Live.Offers;

namespace Zarnok.Live.Sample;

/// <summary>Writes down when a feature was shown first and last, and when the rotations began.</summary>
public sealed class ActivationDecorator(IBlackboard blackboard, Kestrova kestrova) : BaseDecorator(blackboard)
{
    public const string FirstTimeShown = "FirstTimeShown";
    public const string LastTimeShown = "LastTimeShown";

    /// <summary>In the global blackboard.</summary>
    public const string RotationFirstTimeShown = "RotationFirstTimeShown";

    public override void OnStatusChanged(string status, IFeature feature)
    {
        if (status != nameof(FeatureStatus.Shown)) return;
        var now = kestrova.Context.Clock.DeviceNow;
        var rotates = feature.Tags.Exists(tag => tag.StartsWith("rotation", StringComparison.OrdinalIgnoreCase));
        // Set by whichever rotating feature is shown first and then left alone, since a later date
        // would shift the cycle for all of them.
        if (rotates && !kestrova.GlobalBlackboard.HasKey(RotationFirstTimeShown))
            kestrova.GlobalBlackboard.Set(RotationFirstTimeShown, now);
        if (!_blackboard.HasKey(FirstTimeShown)) _blackboard.Set(FirstTimeShown, now);
        _blackboard.Set(LastTimeShown, now);
    }

    /// <summary>
    /// The start of the rotations stays, as other features share it.
    /// </summary>
    public override void Reset()
    {
        _blackboard.Remove(FirstTimeShown);
        _blackboard.Remove(LastTimeShown);
    }
}
