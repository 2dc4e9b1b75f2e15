namespace Brimvale.Common.Data;

/// <summary>Saved progress of one feature: public fields whose initialisers are a new player's. The class name is its key.</summary>
public abstract class BaseData
{
    /// <summary>Folds another device's copy of the same class into this one, so that neither loses progress.</summary>
    public abstract void MergeWith(BaseData data);
}
