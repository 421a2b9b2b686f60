/*
 * Lets different instruments, such as Ensemble, be played through one call.
 */
namespace Oravine.Music;

public abstract class Instrument
{
    public abstract void Play(Note note, Seat seat, Random chance);
}
