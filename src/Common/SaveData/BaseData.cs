using Brimvale.Common.Time;

namespace Brimvale.Common.Data;

/// <summary>Saved progress of one feature: public fields whose initialisers are a new player's. The class name is its key.</summary>
public abstract class BaseData
{
    /// <summary>Folds another device's copy of the same class into this one, so that neither loses progress.</summary>
    public abstract void MergeWith(BaseData data);

    /// <summary>
    /// Called where dates are pulled back, before that. Who has moved on to a season or road that can't have begun returns to the one that
    /// the date is in, as it was left: see <see cref="LeftWindows"/>.
    /// </summary>
    /// <returns>Whether anything has changed.</returns>
    public virtual bool GoBack(IDateTimeService time) => false;
}
