using Oravine.Core;

namespace Oravine.Engine;

/// <summary>Work on other threads whose results come back between frames.</summary>
public static class BackgroundWork
{
    /// <summary>
    /// The result is applied in a later frame, unless its owner is gone by then. What it writes isn't lost: closing waits until the work is done.
    /// </summary>
    public static Routine InBackground<T>(
        this Component owner, Func<T> work, Action<T> apply, Action<Exception>? failed = null) =>
        owner.Await(owner.Stage.Work(work), apply, failed);

    public static Routine Await<T>(
        this Component owner, Task<T> task, Action<T> apply, Action<Exception>? failed = null)
    {
        return owner.Run(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Until(() => task.IsCompleted);
            if (task.IsCompletedSuccessfully)
            {
                apply(task.Result);
                yield break;
            }

            var error = task.Exception?.GetBaseException() ?? new OperationCanceledException();
            if (failed is null) Log.Error($"{owner.Node.Path} (in the background)", error);
            else failed(error);
        }
    }
}
