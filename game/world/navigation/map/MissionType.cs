namespace Quarv;

/// <summary>What a mark on the map stands for.</summary>
public enum MissionType
{
    vale, package, key, speed, thief, taxi, drift, onlinestore, house, feedanimals, cardealer, rescuefriend, burger, cafe, carwash, dragrace, streetrace
}
