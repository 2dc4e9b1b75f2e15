namespace Brimvale.Engine.Definitions;

/// <summary>
/// Something that designers describe in <c>content/data</c> and others refer to by its identifier. Each world has its own.
/// </summary>
public abstract class Definition
{
    /// <summary>
    /// The "id" in the file, or the file's name when it holds only this definition; empty for one written inside another.
    /// </summary>
    public string Id { get; protected internal set; } = "";

    public override string ToString() => $"{GetType().Name} '{Id}'";

    internal void FinishLoading() => OnLoaded();

    /// <summary>Runs when the fields are filled, before services arrive. What it throws is reported with the file and line.</summary>
    protected virtual void OnLoaded()
    {
    }
}
