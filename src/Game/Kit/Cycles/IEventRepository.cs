/*
 * Storage contract for season snapshots by event id, implemented by EventRepository.
 */
namespace _Game.Events.Model;

public interface IEventRepository
{
    bool TryGet(string eventId, out CycleLifeSnapshot snapshot);
    void Save(string eventId, CycleLifeSnapshot snapshot);
    void Remove(string eventId);
}
