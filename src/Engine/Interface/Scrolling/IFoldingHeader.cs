namespace Brimvale.Engine.Interface;

/// <summary>Stands before a <see cref="ScrollView"/>, and folds away before the view moves on. What only glides doesn't reach it.</summary>
public interface IFoldingHeader
{
    void OnPullStarted();

    /// <summary>Takes what it can of a pull, which is positive towards the view's end, and returns the rest.</summary>
    float OnPulled(float distance);

    void OnPullEnded();

    /// <summary>True if it has taken the wheel's turn for itself.</summary>
    bool OnWheel(float notches);
}
